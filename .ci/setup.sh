# What ./play, ./test, ./look and .ci/run share: the set-up of a fresh machine, and builds only after changes.
# Whoever sources it has set $top, the project's folder. It stands there afterwards, and $here is where the caller stood.

here=$PWD
# Each project would take a relative folder for one of its own.
case $QUOREL_BUILD in
    '' | /* | ?:*) ;;
    *) export QUOREL_BUILD="$here/$QUOREL_BUILD" ;;
esac
cd "$top" || exit 1
top=$PWD
build_folder=${QUOREL_BUILD:-$top/.build}
export DOTNET_NOLOGO=1 DOTNET_CLI_TELEMETRY_OPTOUT=1

say() { printf '%s\n' "$*" >&2; }

# Whether the player can write in a folder, which is made if need be.
can_write() { mkdir -p "$1" 2>/dev/null && [ -w "$1" ]; }

# Whether a library is installed; patterns are allowed.
has_library() {
    for place in /lib /usr/lib /lib64 /usr/lib64 /usr/local/lib /usr/lib/*-linux-gnu*; do
        for file in "$place"/$1; do [ -e "$file" ] && return 0; done
    done
    return 1
}

# has_font NAME FILE: whether a font is installed, by a pattern for fontconfig or else one for the names of files.
has_font() {
    if command -v fc-list >/dev/null 2>&1; then
        [ -n "$(fc-list "$1" file)" ]
    else
        find /usr/share/fonts /usr/local/share/fonts "$HOME/.fonts" "$HOME/.local/share/fonts" 2>/dev/null | grep -qiE "$2"
    fi
}

# Installs the system's packages that drawing needs, where it may; else says in a line what to install.
prepare_machine() {
    command -v dotnet >/dev/null 2>&1 || { say "Quorel needs the .NET 10 SDK: install it and put dotnet on the PATH."; exit 1; }
    if [ "$(uname -s)" != Linux ] || [ -e "$build_folder/machine-is-ready" ]; then return; fi
    packages=
    has_library libGL.so.1 || packages="$packages libgl1"
    has_library libEGL.so.1 || packages="$packages libegl1"
    has_library 'dri/*_dri.so' || packages="$packages libgl1-mesa-dri"
    has_library libfontconfig.so.1 || packages="$packages libfontconfig1"
    if [ -n "$packages" ] && ! install_packages "$packages"; then
        say "Quorel needs what Debian calls$packages: install it (sudo apt-get install$packages) and start again."
        exit 1
    fi
    # The layouts were checked with this font.
    if ! has_font 'M PLUS 1' 'mplus1-' && ! install_packages ' fonts-mplus'; then
        say "Quorel looks best in the font M PLUS 1 (sudo apt-get install fonts-mplus); it goes on with another."
        has_font :lang=ja 'mplus|cjk|gothic' || say "No font with Japanese letters was found: they may show as boxes."
    fi
    if can_write "$build_folder"; then : > "$build_folder/machine-is-ready"; fi
}

# Fails where it would have to ask for a password, or doesn't know the system's way to install.
install_packages() {
    command -v apt-get >/dev/null 2>&1 || return 1
    if [ "$(id -u)" = 0 ]; then
        as_root=
    elif sudo -n true 2>/dev/null; then
        as_root='sudo -n'
    else
        return 1
    fi
    say "Installing$1…"
    install="env DEBIAN_FRONTEND=noninteractive apt-get install -qq -y --no-install-recommends$1"
    $as_root $install >/dev/null 2>&1 && return
    # A fresh machine may not know any packages yet.
    $as_root apt-get update -qq >/dev/null 2>&1
    $as_root $install >/dev/null
}

# build PROJECT...: builds projects in Release, unless no file has changed since the last time.
build() {
    for project; do
        mark=$build_folder/built-$(printf %s "$project" | tr / -)
        if [ -e "$mark" ] && [ -z "$(find src "$project" ./*.props -newer "$mark" | head -n 1)" ]; then
            # The tests know the folder in which they were compiled; where nobody can write, a moved game still plays.
            if [ "$(cat "$mark")" = "$top" ] || ! can_write "$build_folder"; then continue; fi
        fi
        can_write "$build_folder" || { say "Quorel must be built, but you can't write in $build_folder: copy the project to a folder of yours."; exit 1; }
        if [ -e "$mark" ]; then say "Compiling $project…"; else say "Fetching the libraries of $project and compiling it…"; fi
        printf '%s\n' "$top" > "$mark.new"
        # Without the audit, which needs a registry even when every package is here already.
        dotnet msbuild "$project" -restore -p:Configuration=Release -p:NuGetAudit=false -v:quiet -nologo >&2 \
            || { say "$project can't be built."; exit 1; }
        mv "$mark.new" "$mark"
    done
}

# run PROJECT PROGRAM ARGUMENTS...: runs what was built.
run() {
    binary=$build_folder/bin/$1/release/$2.dll
    shift 2
    dotnet "$binary" "$@"
}

# run_tests ARGUMENTS...: runs tests, on every machine in the same language.
run_tests() { run Quorel.Tests Quorel.Tests -noLogo -noColor -culture invariant "$@"; }

# Builds what has changed of the game's content, and fails when it has faults.
build_content() {
    [ -d .content ] || echo "Making the models, pictures and sounds; only the first start takes this long…"
    run Quorel.Content quorel-content content .content
}

# The same for playing: the game leaves out what is wrong, so a fault is told in short and stops nobody.
build_content_to_play() {
    # Whoever can't write here plays on what is there.
    if [ -d .content ] && [ ! -w .content ]; then return; fi
    log=$build_folder/content.log
    build_content >&2 2>"$log" && return
    head -n 10 "$log" >&2
    say "The content has faults; ./test shows them all. What is wrong is left out."
}

using Quorel;
using Quorel.Desktop;
using Quorel.Gallery;

// The gallery builds its own content beside the game's, which it uses too, and then starts like the game.
string[] game = args.Contains("--content") ? [] : ["--content", ".content"];
string[] all = [.. game, .. args];
string? own = GalleryContent.Build(all[Array.IndexOf(all, "--content") + 1]);
return own is null
    ? 2
    : Launcher.Run([.. all, "--content", own], "gallery/gallery", typeof(GameMain).Assembly, typeof(GalleryContent).Assembly);

/*
 * Tests ContentBuilder on a small tree of pictures, templates and a text. The constructor writes
 * the sources; a test then changes sources or output, builds, and looks at the report, at the
 * output folder or at what Assets loads from it. Assets is shared by all tests, so it is reset
 * before an output is mounted and again in Dispose. The sources lean on each other, and the
 * expected numbers of rebuilt items follow from that.
 */
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>The builder on a small world of its own, in a folder that is gone afterwards.</summary>
public sealed class ContentBuilderTests : SceneTest
{
    /// <summary>
    /// The common beginning of the furniture tables' paths. AFaultNamesFileAndLine also tells by it
    /// which cases need the other tables.
    /// </summary>
    private const string Furniture = "tables/LayoutObject/LayoutObject";

    /// <summary>
    /// The test framework makes a new instance for each test case, so no case sees another's files.
    /// </summary>
    private readonly string folder = Directory.CreateTempSubdirectory("quorel-content-").FullName;

    public ContentBuilderTests()
    {
        // Holds nothing but the style class that the pictures below are filled with; Drawing
        // includes it in each of them.
        Write("pictures/pots.svg", "<svg xmlns='http://www.w3.org/2000/svg'><style>.o{fill:#FF0000}</style></svg>");
        Write("pictures/icons/egg.svg", Drawing("<path d='M0 0h4v4H0Z' class='o'/>"));
        // Puts the egg into the right half of the drawing, which is where the first test looks for
        // its colour.
        Write("pictures/icons/fish.svg", Drawing("<use href='icons/egg.svg' x='2' width='2' height='4'/>"));
        // The parameters give defaults: a use that names no icon gets the egg, and one that names
        // no label gets no Label child.
        Write("templates/ui/button.xml", """
            <object name="Button" size="20 10">
              <parameters icon="icons/egg" label=""/>
              <Button target="Icon"/>
              <object name="Icon"><Image sprite="$icon"/></object>
              <object name="Label" when="$label"><Text jp="$label"/></object>
            </object>
            """);
        // Ok tries each way to alter a template: parameters, a change to a child, and an attribute
        // for a component that the template already has. Plain alters nothing, so it shows that
        // Ok's changes don't reach the other copy.
        Write("templates/ui/window.xml", """
            <object name="Window">
              <use template="ui/button" name="Ok" at="5 5" icon="icons/fish" label="OK">
                <change child="Label"><Text size="30"/></change>
                <Button pressedShift="0 -5"/>
              </use>
              <use template="ui/button" name="Plain"/>
            </object>
            """);
        Write("files/note.txt", "");
    }

    private string Source => Path.Combine(folder, "source");

    private string Output => Path.Combine(folder, "output");

    public override void Dispose()
    {
        // The folder goes first, then Assets forgets the output that lay in it; otherwise the next
        // test could still find content mounted here.
        Directory.Delete(folder, recursive: true);
        Assets.Reset();
        base.Dispose();
    }

    [Fact]
    public void TheGameFindsWhatWasWritten()
    {
        Assert.Empty(Build().Faults);
        // Whatever was mounted before must not answer the loads below in place of this output.
        Assets.Reset();
        Assert.True(Assets.Mount(Output));

        var window = Assets.Load<SceneObject>("ui/window")!;
        SceneObject ok = window.Find("Ok")!, plain = window.Find("Plain")!;
        Assert.Equal(("fish", "egg"), (ok.Get<Image>("Icon")!.Sprite!.Name, plain.Get<Image>("Icon")!.Sprite!.Name));
        Assert.Equal(("OK", 30f), (ok.Get<Text>("Label")!.Jp, ok.Get<Text>("Label")!.Size));
        Assert.Null(plain.Find("Label"));
        Assert.Equal((new Vector3(5, 5, 0), new Vector2(20, 10)), (ok.LocalPosition, ok.Rect!.Size));
        Assert.Equal(new Vector2(0, -5), ok.Get<Button>()!.PressedShift);
        // The template names its target by a child's name. In the window it has to be the Icon of
        // this very copy, and the added pressedShift must not have lost it.
        Assert.Same(ok.Get<Image>("Icon"), ok.Get<Button>()!.Target);

        // The fish is the egg drawn narrow, in the colour that both take from the pots.
        var fish = Assets.Load<Sprite>("icons/fish")!;
        // The sprite may lie anywhere in its texture, at four bytes a pixel. One of 8 by 8 at (10,
        // 20) in a texture 64 wide gives ((20 + 4) * 64 + 10 + 6) * 4 = 6208. Three quarters of
        // the width is the middle of the right half.
        int middle = ((fish.Y + fish.Height / 2) * fish.Texture.Width + fish.X + fish.Width * 3 / 4) * 4;
        Assert.Equal([255, 0, 0, 255], fish.Texture.Pixels![middle..(middle + 4)]);
        // The size comes from the drawing's view box, not from the narrower egg in it.
        Assert.Equal(new Vector2(4), fish.Size);
        Assert.Empty(Assets.Load<TextAsset>("note")!.Bytes);
    }

    /// <param name="hasFollowers">Whether other faults come of it, which stand behind it.</param>
    [Theory]
    [InlineData("templates/a.xml", "<object>\n<Imag/></object>", "templates/a.xml:2: there is no component \"Imag\"")]
    [InlineData("templates/a.xml", "<object>\n\n<Image sprite='icons/eg'/></object>", "templates/a.xml:3: there is no Sprite")]
    [InlineData("templates/a.xml", "<object>\n<use template='ui/button' color='red'/></object>",
        "templates/a.xml:2: an object has no attribute \"color\"")]
    [InlineData("templates/a.xml", "<object>\n<use template='ui/button'>\n<change child='Icn'/></use></object>",
        "templates/a.xml:3: there is no child \"Icn\"")]
    [InlineData("templates/a.xml", "<object>\n<use template='a'/></object>", "templates/a.xml:2: templates/a.xml contains itself")]
    [InlineData("templates/a.xml", "<object>\n<object></object>", "templates/a.xml:2: ")]
    [InlineData("templates/ui/button.xml", "<object>\n<object>", "templates/ui/button.xml:2: ")]
    [InlineData("pictures/icons/a.svg", "<svg", "pictures/icons/a.svg:1: ")]
    [InlineData("pictures/atlas.xml", "<atlas>", "pictures/atlas.xml:1: ")]
    [InlineData("pictures/faces.photos", "<photos atlas='faces'>\n<photo>\n</photos>", "pictures/faces.photos:3: ")]
    [InlineData("pictures/spot.material", "<material\n_MaskTex='icons/spot'/>",
        "pictures/spot.material:1: there is no Texture \"icons/spot\"")]
    [InlineData("files/Note.txt", "", "files/note.txt:1: Windows and macOS take this for files/Note.txt")]
    [InlineData("pictures/Icons/rock.material", "<material/>", "pictures/icons:1: Windows and macOS take this for pictures/Icons")]
    [InlineData("templates/ui/window.anim.xml",
        "<animator default='In'><state name='In'>\n<set path='Panel' alpha='1'/></state></animator>",
        "templates/ui/window.anim.xml:2: \"Panel\" leads nowhere from Window")]
    [InlineData(Furniture + "Data.csv", "mLAYOUT_OBJ_ID,mObjectCategory,mSizeX,mSizeZ,mResourceId\n1,CHAR,1,1,1",
        Furniture + "Data.csv:2: mObjectCategory: \"CHAR\" is no LAYOUT_OBJ_CATEGORY; there are DESK, CHAIR, ", true)]
    [InlineData(Furniture + "Data.csv", "mLAYOUT_OBJ_ID,mObjectCategory,mSizeX,mSizeZ,mResourceId\n1,CHAIR,,1,1",
        Furniture + "Data.csv:2: mSizeX: 0 is not 1 or more", true)]
    [InlineData(Furniture + "ResourceData.csv", "mLAYOUT_OBJ_RESOURCE_ID,mResourcePath,mIconAtlasNameNomal\n1,furniture/chair,1",
        Furniture + "ResourceData.csv:2: mObjectColorNomal: \"\" is no LAYOUT_OBJ_COLOR_CATEGORY; there are WHITE, ", true)]
    [InlineData(Furniture + "GimmickData.csv", "mLAYOUT_OBJ_GIMMICK_ID,mTap\n0,PATERN",
        Furniture + "GimmickData.csv:2: mTap: \"PATERN\" is no LAYOUT_OBJ_GIMMICK_CATEGORY", true)]
    [InlineData(Furniture + "GimmickData.csv", "mLAYOUT_OBJ_GIMMICK_ID,mTap\n0,\n0,PATTERN",
        Furniture + "GimmickData.csv:3: mLAYOUT_OBJ_GIMMICK_ID: 0 comes twice", true)]
    public void AFaultNamesFileAndLine(string file, string text, string expected, bool hasFollowers = false)
    {
        // Where case is ignored, note.txt is found as NOTE.txt too, and two names that differ only
        // in case can't stand side by side. The test skips each file with a capital letter in its
        // path, the furniture tables included.
        Assert.SkipWhen(file.Any(char.IsUpper) && File.Exists(Path.Combine(Source, "files/NOTE.txt")),
            "This file system takes capital letters for small ones.");
        // The path in the animation is followed from the window that uses it, so this window names
        // the states and has no Panel.
        if (file.EndsWith(".anim.xml"))
            Write("templates/ui/window.xml", "<object name='Window'><UIAnimator states='ui/window.anim'/></object>");
        if (file.StartsWith(Furniture))
        {
            // A chair with all its tables in order, so that the fault of the case is the first one
            // found.
            Write("furniture/chair.xml", "<model><box/></model>");
            Write(Furniture + "Data.csv", "mLAYOUT_OBJ_ID,mObjectCategory,mSizeX,mSizeZ,mResourceId\n1,CHAIR,1,1,1");
            Write(Furniture + "ResourceData.csv", "mLAYOUT_OBJ_RESOURCE_ID,mResourcePath,mObjectColorNomal\n1,furniture/chair,RED");
            Write(Furniture + "GimmickData.csv", "mLAYOUT_OBJ_GIMMICK_ID\n0");
        }
        // Written last, because some cases replace a file that was written above or in the
        // constructor.
        Write(file, text);
        // The second time nothing is built, and the fault is still there.
        for (int i = 0; i < 2; i++)
        {
            var faults = Build().Faults;
            // The expected text is a beginning. Some cases stop after the line number, where the
            // rest is the wording of whatever found the fault. The named fault has to be the first
            // in the list.
            Assert.StartsWith(expected, faults[0]);
            // Works both ways: a case without followers also fails when a second fault turns up.
            Assert.Equal(hasFollowers, faults.Count > 1);
        }
    }

    [Fact]
    public void OnlyWhatHangsOnAChangeIsBuiltAgain()
    {
        int all = Build().Built;
        // With nothing changed, nothing may be built; the counts that follow rely on this.
        Assert.Equal(0, Build().Built);
        Write("files/note.txt", "new");
        Assert.Equal(1, Build().Built);
        Write("templates/ui/button.xml", "<object name='Button'/>");
        // The button and the window that uses it.
        Assert.Equal(2, Build().Built);
        Write("pictures/pots.svg", "<svg xmlns='http://www.w3.org/2000/svg'/>");
        // Both pictures include the pots, so something must be built, but at least three items of
        // the first build have to stay untouched.
        Assert.InRange(Build().Built, 1, all - 3);
        Write("pictures/icons/rock.svg", Drawing(""));
        // A new picture that nobody names costs its own build and no other.
        Assert.Equal(1, Build().Built);

        File.Delete(Path.Combine(Source, "files/note.txt"));
        Build();
        // Deleting a source must also take its asset out of the output.
        Assert.False(new ContentFolder(Output).Has(AssetKind.Text, "note"));
    }

    [Fact]
    public void WhatIsReadSideBySideIsAllRemembered()
    {
        var seen = new HashSet<string>();
        // Watched notes in the set each name that is asked for, even if no such file exists, as
        // here.
        var sources = new SourceTree(Source).Watched(seen);
        Parallel.For(0, 100_000, i => sources.Exists($"{i}"));
        // The numbers are all different, so a single entry lost between threads makes the count
        // too small.
        Assert.Equal(100_000, seen.Count);
    }

    [Fact]
    public void NothingHalfIsTrustedAfterABrokenBuild()
    {
        Build();
        // The index of the sound build, against which the repaired one is measured.
        string index = File.ReadAllText(Path.Combine(Output, "index"));
        foreach (string file in Directory.GetFiles(Path.Combine(Output, "files"), "*", SearchOption.AllDirectories))
        {
            using var half = File.OpenWrite(file);
            // Cuts each built file in half, as if writing had been broken off; the index follows
            // below.
            half.SetLength(half.Length / 2);
        }
        File.WriteAllText(Path.Combine(Output, "index"), index[..(index.Length / 2)]);

        Assert.Empty(Build().Faults);
        // Equal to the letter, so the same sources must lead to the same index on each build.
        Assert.Equal(index, File.ReadAllText(Path.Combine(Output, "index")));
        Assets.Reset();
        Assets.Mount(Output);
        // The index alone says nothing about the files it lists, so a template and its sprite are
        // loaded as well.
        Assert.NotNull(Assets.Load<SceneObject>("ui/window")!.Get<Image>("Ok/Icon")!.Sprite);
    }

    [Fact]
    public void OtherContentMayLeanOnThis()
    {
        // The library below needs the finished output of these sources as well as the sources
        // themselves.
        Build();
        string page = Path.Combine(folder, "more/templates/page.xml");
        Directory.CreateDirectory(Path.GetDirectoryName(page)!);
        File.WriteAllText(page, "<object name='Page'><use template='ui/button'/><Image sprite='icons/egg'/></object>");
        string output = Path.Combine(folder, "more-output");
        Assert.Empty(ContentBuilder.Build(Path.Combine(folder, "more"), output, new ContentLibrary(Source, Output)).Faults);
        // The page uses the button, but what is borrowed from the library must not be copied into
        // the new output.
        Assert.False(new ContentFolder(output).Has(AssetKind.Template, "ui/button"));

        Assets.Reset();
        Assets.Mount(Output);
        Assets.Mount(output);
        // The page's sprite has to be the very object that the first output gives, not a second
        // egg.
        Assert.Same(Assets.Load<Sprite>("icons/egg"), Assets.Load<SceneObject>("page")!.Get<Image>()!.Sprite);
    }

    private ContentReport Build() => ContentBuilder.Build(Source, Output);

    /// <summary>
    /// Replaces a file that is already there, by which tests change the constructor's sources.
    /// </summary>
    private void Write(string file, string text)
    {
        string place = Path.Combine(Source, file);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, text);
    }

    /// <summary>
    /// Includes the pots for their class and sets a view box of 4 by 4, on which the positions and
    /// sizes above are based.
    /// </summary>
    private static string Drawing(string content) =>
        $"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 4 4' include='pots'>{content}</svg>";
}

/*
 * Sets up a temporary folder of tables, furniture models, a small grid and settings that belong
 * together, and builds single files of it. The constructor fills the folder before each test, a
 * derived test adds rooms and further tables with Write, and Build then runs one content kind over
 * the folder and returns its output. Dispose deletes the folder with all that was added.
 */
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>A folder with tables of a few pieces of furniture, for the kinds that build rooms.</summary>
public abstract class RoomWorld : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("quorel-rooms-").FullName;

    protected RoomWorld()
    {
        Write("tables/LayoutObject/LayoutObjectResourceData.csv", """
            mLAYOUT_OBJ_RESOURCE_ID,mResourcePath,mObjectColorNomal,mIconAtlasNameNomal,mTexturePathNomal,mObjectColorChange1,mIconAtlasNameChange1,mTexturePathChange1
            1,,YELLOW,1,furniture/stripes,BLUE,1-1,furniture/stripes-1
            10,furniture/bench,RED,10,,BLUE,10-1,furniture/bench-1
            11,furniture/lamp,WHITE,11
            12,furniture/mat,WHITE,12
            13,furniture/clock,WHITE,13
            """);
        Write("tables/LayoutObject/LayoutObjectGimmickData.csv", """
            mLAYOUT_OBJ_GIMMICK_ID,mTap
            0,
            1,PATTERN
            """);
        // The last two columns lead into the two tables above: the lamp, row 11, has gimmick 1,
        // PATTERN, and resource 11, whose model brings the nodes pattern_1 and pattern_2.
        Write("tables/LayoutObject/LayoutObjectData.csv", """
            mLAYOUT_OBJ_ID,mObjectCategory,mSizeX,mSizeZ,mGimmickId,mResourceId
            1,WALL_PAPER,1,1,0,1
            10,CHAIR,3,1,0,10
            11,SMALL,1,1,1,11
            12,FLOOR_CHIP,2,2,0,12
            13,WALL,2,1,0,13
            """);
        Write("furniture/bench.xml", """
            <model>
              <Furniture turns="2" paint="coral | sky"/>
              <box at="0 0.25 0" size="1.5 0.5 0.5" bevel="0" colour="$paint"/>
            </model>
            """);
        Write("furniture/lamp.xml", """
            <model>
              <box at="0 0.2 0" size="0.1 0.4 0.1" colour="wood"/>
              <node name="pattern_1"><ball at="0 0.5 0" radius="0.1" colour="night"/></node>
              <node name="pattern_2"><ball at="0 0.5 0" radius="0.1" colour="light"/></node>
            </model>
            """);
        Write("furniture/mat.xml", """<model><box size="1 0.02 1" colour="leaf"/></model>""");
        Write("furniture/clock.xml", """<model><box at="0 0 0.05" size="0.8 0.8 0.1" colour="leaf"/></model>""");
        Write("rooms/tiny.grid", """<grid cells="5"/>""");
        Write("files/GameSettings.txt", "save.key = 0123456789abcdef\nsave.vector = fedcba9876543210\n");
    }

    public void Dispose()
    {
        Directory.Delete(folder, recursive: true);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Creates missing directories first, since File.WriteAllText doesn't, and replaces a file that
    /// is already there, so a test may swap a table of the constructor for its own.
    /// </summary>
    protected void Write(string file, string text)
    {
        string place = Path.Combine(folder, file);
        Directory.CreateDirectory(Path.GetDirectoryName(place)!);
        File.WriteAllText(place, text);
    }

    /// <summary>
    /// Makes the item from the file's name instead of asking the kind's List for it. Whatever the
    /// kind has to read must be written before this call.
    /// </summary>
    protected ContentOutput Build<TKind>(string file) where TKind : IContentKind, new()
    {
        var output = new ContentOutput();
        new TKind().Build(new ContentItem(file, [file]), new SourceTree(folder), output);
        return output;
    }
}

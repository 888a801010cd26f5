/*
 * Builds one incomplete window template with WindowKind and checks that the faults name each thing
 * its controller needs but doesn't find. The template is written into a temporary folder at a path
 * that the kind's List recognises, and Dispose deletes the folder afterwards.
 */
using Quorel.Content;

namespace Quorel.Tests.Content;

/// <summary>Templates of windows that lack what their controllers take hold of.</summary>
public sealed class WindowKindTests : IDisposable
{
    private const string Template = "templates/Prefabs/UI/Common/UI_Loading.xml";

    private readonly string folder = Directory.CreateTempSubdirectory("quorel-windows-").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void EachMissingChildIsToldWithItsPath()
    {
        string file = Path.Combine(folder, Template);
        Directory.CreateDirectory(Path.GetDirectoryName(file)!);
        // Three things are lacking: Text_Percentage is there but has no Text, Icon is missing with
        // the Text_Icon inside it, and so is Text_Tips. The first fault therefore asks for a
        // component and the others for a child.
        File.WriteAllText(file, """
            <object name="UI_Loading"><object name="Controller">
              <object name="LoadingGauge">
                <object name="Gauge_Load"><Image/></object>
                <object name="Text_Percentage"/>
                <object name="Text_Downloading"><Text/></object>
              </object>
              <object name="LoadingAnimation"><object name="Text_Loading"><Text/></object></object>
              <object name="Tips"><object name="Title"><object name="Text_Title"><Text/></object></object></object>
            </object></object>
            """);
        var sources = new SourceTree(folder);
        var kind = new WindowKind();
        var output = new ContentOutput();
        kind.Build(Assert.Single(kind.List(sources)), sources, output);
        // Sorted by character code, the faults can be compared whatever order the kind finds them
        // in; the capital T of Text comes before the small a.
        Assert.Equal(
        [
            Template + ":1: UILoadingController needs Text on \"LoadingGauge/Text_Percentage\"",
            Template + ":1: UILoadingController needs a child \"Tips/Icon/Text_Icon\"",
            Template + ":1: UILoadingController needs a child \"Tips/Text_Tips\"",
        ], output.Faults.Order(StringComparer.Ordinal));
    }
}

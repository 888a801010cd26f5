/*
 * Feeds short XML templates to a TemplateReader and checks the objects, components and rectangles
 * that come out. The test class is itself the reader's ITemplateGround: the reader asks it for
 * assets and hands it faults, which gather in faults instead of being thrown. Sample is the
 * component whose fields the templates fill.
 */
using System.Xml.Linq;

namespace Quorel.Tests.Engine;

/// <summary>From written templates to objects.</summary>
public sealed class TemplateTests : SceneTest, ITemplateGround
{
    private readonly List<string> faults = [];

    /// <summary>
    /// Without this the reader would not know the element Sample, which is declared in this
    /// assembly.
    /// </summary>
    static TemplateTests() => ComponentType.Register(typeof(TemplateTests).Assembly);

    [Fact]
    public void SettingsReferencesAndListsReachTheComponents()
    {
        // The first Sample names Right and Right/Deep before they appear in the text, so
        // references can't be settled while reading straight through. From Deep, ../.. climbs over
        // Right to Root, and a leading slash starts at the root.
        var root = Read("""
            <object name="Root" layer="UI" tag="Hex">
              <Sample number="2.5" place="1 2 3" colour="honey" align="top-left" text="a\nb" next="Right/Deep" other="Right"
                      items="1|2|3" all="Right||Right/Deep" template="template:common/cell" whole=""/>
              <object name="Right" active="false" at="1 2 3" turn="90" scale="2">
                <object name="Deep" layer="Default"><Sample next="../.." other="/Right/Deep" enabled="false"/></object>
              </object>
            </object>
            """);
        Assert.Empty(faults);
        SceneObject right = root.Find("Right")!, deep = root.Find("Right/Deep")!;
        Sample sample = root.Get<Sample>()!, inner = deep.Get<Sample>()!;
        // The empty setting whole="" leaves the field at its initial 7.
        Assert.Equal((2.5f, new Vector3(1, 2, 3), "a\nb", 7), (sample.Number, sample.Place, sample.Text, sample.Whole));
        Assert.Equal((Palette.Get("honey"), Align.TopLeft), (sample.Colour, sample.Align));
        Assert.Equal([1, 2, 3], sample.Items);
        Assert.Same(inner, sample.Next);
        Assert.Same(right, sample.Other);
        // The empty piece between the two bars keeps its place in the list as null.
        Assert.Equal([right, null, deep], sample.All);
        Assert.Equal("asset common/cell", sample.Template!.Name);
        Assert.Same(sample, inner.Next);
        Assert.Same(deep, inner.Other);
        Assert.False(inner.Enabled);

        // Right has no layer of its own and takes UI from Root, while Deep sets Default for
        // itself.
        Assert.Equal((Layers.UI, Layers.UI, Layers.Default), (root.Layer, right.Layer, deep.Layer));
        Assert.Equal((new Vector3(1, 2, 3), new Vector3(2), false), (right.LocalPosition, right.LocalScale, right.IsActive));
        Assert.Equal(90, right.LocalAngles.Z, 3);
    }

    /// <summary>
    /// Edges count from the middle of an 800 by 400 screen, so its right is 400 and its top 200. A
    /// named anchor also sets the pivot: top-right at -20 -10 puts the right edge at 380 and the
    /// top at 190, unless pivot says otherwise. Numbers in fill are insets from left, top, right
    /// and bottom. Along a stretched side, size is added to the parent's: 800 - 100 gives 700, from
    /// -350 to 350.
    /// </summary>
    [Theory]
    [InlineData("size='100 50'", -50, -25, 50, 25)]
    [InlineData("size='100 50' anchor='top-right' at='-20 -10'", 280, 140, 380, 190)]
    [InlineData("size='100 50' anchor='top-right' pivot='0.5 0.5'", 350, 175, 450, 225)]
    [InlineData("", -400, -200, 400, 200)]
    [InlineData("at='10 0'", -390, -200, 410, 200)]
    [InlineData("fill='10 20 30 40'", -390, -160, 370, 180)]
    [InlineData("anchor='top-stretch' size='-100 50'", -350, 150, 350, 200)]
    [InlineData("anchor='0 0 0.5 1'", -400, -200, 0, 200)]
    public void RectanglesLieWhereTheirAnchorsSay(string attributes, float left, float bottom, float right, float top)
    {
        var item = Read($"<object name='Screen' size='800 400'><object name='Item' {attributes}/></object>").Find("Item")!;
        Assert.Empty(faults);
        var place = new Vector2(item.LocalPosition.X, item.LocalPosition.Y);
        // Rect is measured from the item's own position, so the position is added to compare edges
        // within the screen.
        Assert.Equal((new Vector2(left, bottom), new Vector2(right, top)), (place + item.Rect!.Min, place + item.Rect.Max));
    }

    [Theory]
    [InlineData("<Nothing/>", "no component \"Nothing\"")]
    [InlineData("<Sample colr='honey'/>", "no setting \"colr\"")]
    [InlineData("<Sample colour='hony'/>", "a colour, not \"hony\"")]
    [InlineData("<Sample align='upwards'/>", "one of TopLeft")]
    [InlineData("<Sample next='../Nowhere'/>", "leads nowhere")]
    [InlineData("<Sample next='Empty'/>", "has no Sample")]
    [InlineData("<object name='X' anchor='topright'/>", "an anchor like")]
    [InlineData("<object name='X' colour='honey'/>", "no attribute \"colour\"")]
    [InlineData("<thing/>", "unknown element")]
    public void AFaultIsNamedAndCostsOnlyItsOwnPiece(string content, string expected)
    {
        var root = Read($"<object name='Root'>{content}<object name='Empty'/><Sample number='4'/></object>");
        Assert.Contains(expected, Assert.Single(faults));
        // Some of the faulty pieces are Samples themselves and come earlier, so the sound one is
        // the last.
        Assert.Equal(4, root.GetAll<Sample>()[^1].Number);
    }

    /// <summary>
    /// The path in the name shows what the reader asked for, with the prefix template: already
    /// taken off.
    /// </summary>
    object ITemplateGround.Asset(Type type, string path, XObject place) => new SceneObject("asset " + path);

    void ITemplateGround.Fault(XObject place, string message) => faults.Add(message);

    private SceneObject Read(string xml) => new TemplateReader(this).Read(XElement.Parse(xml));

    /// <summary>
    /// The type of a field decides how its setting is read: the same kind of path gives a component
    /// for Next and an object for Other.
    /// </summary>
    public sealed class Sample : Component
    {
        public float Number;
        public int Whole = 7;
        public Vector3 Place;
        public Colour Colour;
        public Align Align;
        public string Text = "";
        public Sample? Next;
        public SceneObject? Other, Template;
        public SceneObject?[] All = [];
        public List<int> Items = [];
    }
}

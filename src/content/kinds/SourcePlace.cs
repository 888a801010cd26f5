using System.Xml;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>File and line of a piece of XML. Pieces that move to another file's tree take their place along.</summary>
internal sealed record SourcePlace(string File, int Line)
{
    private static readonly XmlReaderSettings reading = new() { DtdProcessing = DtdProcessing.Parse, IgnoreWhitespace = true };

    /// <exception cref="XmlException">The text makes no sense. The exception names the file, which others may have needed.</exception>
    public static XElement Parse(string text, string file)
    {
        using var reader = XmlReader.Create(new StringReader(text), reading, file);
        var root = XElement.Load(reader, LoadOptions.SetLineInfo);
        Mark(root, new SourcePlace(file, LineOf(root)));
        return root;
    }

    /// <summary>The same for those who needn't tell that a text makes no sense: it gives nothing then.</summary>
    public static XElement? TryParse(string text, string file)
    {
        try
        {
            return Parse(text, file);
        }
        catch (XmlException)
        {
            return null;
        }
    }

    public static SourcePlace Of(XObject item)
    {
        if (item.Annotation<SourcePlace>() is { } own) return own;
        var above = item.Parent is null ? new SourcePlace("", 1) : Of(item.Parent);
        return LineOf(item) is > 0 and var line ? above with { Line = line } : above;
    }

    /// <summary>Takes a piece out of its tree without losing its place.</summary>
    public static T Detach<T>(T item) where T : XObject
    {
        Mark(item, Of(item));
        if (item is XAttribute attribute) attribute.Remove();
        else (item as XNode)!.Remove();
        return item;
    }

    private static void Mark(XObject item, SourcePlace place)
    {
        item.RemoveAnnotations<SourcePlace>();
        item.AddAnnotation(place);
    }

    private static int LineOf(XObject item) => ((IXmlLineInfo)item).LineNumber;
}

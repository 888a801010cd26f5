using System.Xml;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>A mistake in a model's source, told with its line.</summary>
public sealed class ModelFault(XObject where, string message) : Exception(message)
{
    public int Line { get; } = where is IXmlLineInfo info && info.HasLineInfo() ? info.LineNumber : 0;
}

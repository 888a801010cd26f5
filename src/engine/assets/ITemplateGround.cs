using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>What a <see cref="TemplateReader"/> stands on: who finds assets for it, and who hears of faults.</summary>
public interface ITemplateGround
{
    /// <summary>The asset that a value names, of one of the types that <see cref="AssetFormats"/> knows.</summary>
    object? Asset(Type type, string path, XObject place);

    void Fault(XObject place, string message);
}

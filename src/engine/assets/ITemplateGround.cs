using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>What a <see cref="TemplateReader"/> stands on: who finds assets for it, and who hears of faults.</summary>
public interface ITemplateGround
{
    /// <summary>The asset that a value names, of one of the types that <see cref="AssetFormats"/> knows.</summary>
    object? Asset(Type type, string path, XObject place);

    void Fault(XObject place, string message);
}

/// <summary>In the running game a fault costs the piece that has it, and is told once.</summary>
internal sealed class StoreGround(AssetStore store, string template) : ITemplateGround
{
    public object? Asset(Type type, string path, XObject place) => store.Load(type, path);

    public void Fault(XObject place, string message) => Log.ErrorOnce($"Template \"{template}\": {message}");
}

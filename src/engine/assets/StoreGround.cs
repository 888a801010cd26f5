using System.Xml.Linq;

namespace Quorel.Engine;

/// <summary>In the running game a fault costs the piece that has it, and is told once.</summary>
internal sealed class StoreGround(AssetStore store, string template) : ITemplateGround
{
    public object? Asset(Type type, string path, XObject place) => store.Load(type, path);

    public void Fault(XObject place, string message) => Log.ErrorOnce($"Template \"{template}\": {message}");
}

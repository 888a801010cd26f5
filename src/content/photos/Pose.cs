using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>Holds a model still for a picture, as a clip turns and shows its parts at one of its keys.</summary>
internal static class Pose
{
    /// <param name="model">Its shapes are moved for good.</param>
    /// <param name="clip">The source of a clip.</param>
    /// <param name="time">Of every track counts the last key up to this time.</param>
    public static void Strike(Model model, XElement clip, float time)
    {
        var moves = model.Nodes.Select(static node => Matrix4x4.Invert(node.Rest, out var back) ? back : Matrix4x4.Identity).ToArray();
        foreach (var track in clip.Elements("track"))
        {
            if (model.Nodes.FirstOrDefault(n => n.PathFrom(model.Root) == (string?)track.Attribute("path")) is not { } node) continue;
            string value =
                ((string)track.Attribute("keys")!).Split(';').Select(static key => key.Split(':', StringSplitOptions.TrimEntries))
                .Last(key => AuthoredValue.Numbers(key[0], 1)[0] <= time)[1];
            switch ((string?)track.Attribute("property"))
            {
                case "rotation": node.Turn = new(AuthoredValue.Numbers(value, 3)); break;
                case "visible": node.IsActive = bool.Parse(value); break;
            }
        }
        foreach (var node in model.Nodes) moves[node.Number] *= node.Rest;
        // A basket hangs and a balloon rises, however the arm is raised.
        if (model.Nodes.FirstOrDefault(static node => node.Name == "Held") is { } held)
        {
            Matrix4x4.Invert(moves[held.Number], out var undo);
            moves[held.Number] = Matrix4x4.CreateTranslation(held.Rest.Translation - (held.Rest * undo).Translation);
        }
        foreach (ref var corner in model.Shapes.Corners)
        {
            corner.Position = Vector3.Transform(corner.Position, moves[corner.Carrier]);
            corner.Normal = Vector3.TransformNormal(corner.Normal, moves[corner.Carrier]);
        }
    }
}

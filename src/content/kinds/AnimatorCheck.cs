/*
 * Follows the paths in each animator's states from the animator's own object, and reports those
 * that lead nowhere. Run goes through the tree, hidden objects included, and registers each states
 * file as needed; Check then reads the file if it exists. A broken path is a fault of the states
 * file, not of the template.
 */
using System.Xml;
using System.Xml.Linq;

namespace Quorel.Content;

/// <summary>Finds tracks of animators that move an object which their template doesn't have.</summary>
internal static class AnimatorCheck
{
    public static void Run(TemplateReader reader, SceneObject tree, XElement source, SourceTree sources, ContentOutput output)
    {
        foreach (var animator in tree.GetAllBelow<UIAnimator>(includeHidden: true))
        {
            if (animator.States.Length == 0) continue;
            // Found by its value in the XML, whose annotations also tell the right file for pieces
            // that came from another one.
            var place = source.Descendants(nameof(UIAnimator)).Attributes().First(a => a.Value == animator.States);
            var (file, line) = SourcePlace.Of(place);
            output.Need(AssetKind.Text, animator.States, file, line);
            string states = $"templates/{animator.States}.xml";
            if (sources.Exists(states)) Check(reader, animator.Object, states, sources.Text(states), output);
        }
    }

    private static void Check(TemplateReader reader, SceneObject from, string file, string text, ContentOutput output)
    {
        AnimatorFile animator;
        try
        {
            animator = AnimatorFile.Read(file, text);
        }
        catch (XmlException)
        {
            // The file's own build tells this.
            return;
        }
        foreach (string path in animator.Slots.Select(static s => s.Path).Distinct())
        {
            // Where Walk can't tell, nothing is reported.
            if (path.Length == 0 || reader.Walk(from, path, out bool isUnknown) is not null || isUnknown) continue;
            // Parsed again only for a fault, to get the line of the first track with this path.
            var track = SourcePlace.Parse(text, file).Descendants().Attributes("path").First(a => a.Value == path);
            output.Fault(file, SourcePlace.Of(track).Line, $"\"{path}\" leads nowhere from {from.Path}");
        }
    }
}

/*
 * Maps element names to actions that build a whole thing into the model. ModelReader looks here
 * before it tries ModelShapes, so a name in both tables would mean the recipe. It hands a recipe
 * the model and the attributes but no paint from the elements round it.
 */
namespace Quorel.Content;

/// <summary>Whole things that a model's source can name, with their parameters.</summary>
internal static class ModelRecipes
{
    private static readonly Dictionary<string, Action<Model, ModelAttributes>> recipes = new()
    {
        ["figure"] = (model, attributes) => attributes.Fill(new Figure()).Build(model),
        ["house"] = (model, attributes) => attributes.Fill(new House()).Build(model),
        ["tree"] = (model, attributes) => attributes.Fill(new Tree()).Build(model),
        ["bush"] = (model, attributes) => attributes.Fill(new Bush()).Build(model),
        ["monster"] = (model, attributes) => attributes.Fill(new Monster()).Build(model),
        ["pond"] = (model, attributes) =>
            new Pond(new(0, 0, attributes.Number("width", 1.6f) / 2, attributes.Number("depth", 1.3f) / 2),
                0.012f).Build(model.Shapes),
        ["ground"] = (model, attributes) => Ground.Read(attributes).Build(model),
    };

    public static IEnumerable<string> Names => recipes.Keys;

    /// <summary>
    /// Gives null for an unknown name, upon which the reader goes on to the shapes.
    /// </summary>
    public static Action<Model, ModelAttributes>? Find(string name) => recipes.GetValueOrDefault(name);
}

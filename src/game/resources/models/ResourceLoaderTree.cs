/*
 * Leads from a tree's id over its row in CFieldTreeData to a common model row, which gives the
 * model's path and the first row of its actions. LoadTreeResources asks for the model and all
 * actions; the getters work out the same paths again to fetch them.
 */
namespace Quorel;

/// <summary>The trees of boards by id: model and actions.</summary>
public sealed class ResourceLoaderTree
{
    /// <summary>
    /// Model 4 with sub id 7 gives 4007; sub_id must stay below 1000 to keep ids distinct.
    /// </summary>
    public int GetTreeId(int model_id, int sub_id) => model_id * 1000 + sub_id;

    public string? GetTreeModelPath(int tree_id) => ModelOf(tree_id).mResourcePath;

    public SceneObject? GetTreeModel(int tree_id) => ResourceLoader.GetDataAsSceneObject(GetTreeModelPath(tree_id));

    public void LoadTreeResources(int tree_id) =>
        ModelResources.Load(GetTreeModelPath(tree_id), GetTreeActionPathAll(tree_id));

    public List<string?> GetTreeActionPathAll(int tree_id) => ModelResources.ActionPaths(
        ModelOf(tree_id).mFieldTreeActionIndex, CFieldTreeActionEnum.Length,
        static row => CFieldTreeActionTimeData.GetData(row).mResourcePath);

    /// <summary>
    /// Entry i is action i, and null where it has no path or no data yet.
    /// </summary>
    public List<ActionTimeData?> GetTreeActionAll(int tree_id) => ModelResources.Actions(GetTreeActionPathAll(tree_id));

    public string? GetTreeActionPathByEnum(int tree_id, int action_enum) =>
        CFieldTreeActionTimeData.GetData(ModelOf(tree_id).mFieldTreeActionIndex + action_enum).mResourcePath;

    public string? GetTreeMotionPath(int motion_id) => CFieldTreeMotionResourceData.GetData(motion_id).mResourcePath;

    private static CCommonModelResourceData.SCommonModelResourceData ModelOf(int tree_id) =>
        CCommonModelResourceData.GetData(CFieldTreeData.GetData(tree_id).mModelResourceId);
}

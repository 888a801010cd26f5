/*
 * Finds a monster's model, actions and AI text by way of its row in CMonsterData.
 * LoadMonsterResources asks for all three, and the getters later look them up under the same
 * paths, so it has to run first. Nothing is stored here; each call reads the tables again.
 */
namespace Quorel;

/// <summary>Monsters by id: model, actions and the rules by which they act.</summary>
public sealed class ResourceLoaderMonster
{
    public int GetMonsterId(int model_id, int sub_id) => model_id * 1000 + sub_id;

    public string? GetMonsterModelPath(int monster_id) => ModelOf(monster_id).mResourcePath;

    public SceneObject? GetMonsterModel(int monster_id) => ResourceLoader.GetDataAsSceneObject(GetMonsterModelPath(monster_id));

    public void LoadMonsterResources(int monster_id)
    {
        ModelResources.Load(GetMonsterModelPath(monster_id), GetMonsterActionPathAll(monster_id));
        ResourceLoader.Load(CMonsterData.GetData(monster_id).mAIPath);
    }

    /// <summary>
    /// Entry i belongs to action i: with a first row of 40, action 2 comes from row 42. A row
    /// without a path keeps its place as null, so the numbering holds.
    /// </summary>
    public List<string?> GetMonsterActionPathAll(int monster_id) => ModelResources.ActionPaths(
        ModelOf(monster_id).mMonsterActionIndex, CMonsterActionEnum.Length,
        static row => CMonsterActionTimeData.GetData(row).mResourcePath);

    public List<ActionTimeData?> GetMonsterActionAll(int monster_id) =>
        ModelResources.Actions(GetMonsterActionPathAll(monster_id));

    /// <summary>
    /// Adds the action to the model's first row without a range check; action_enum must lie below
    /// CMonsterActionEnum.Length, or the row is outside this model's block.
    /// </summary>
    public string? GetMonsterActionPathByEnum(int monster_id, int action_enum) =>
        CMonsterActionTimeData.GetData(ModelOf(monster_id).mMonsterActionIndex + action_enum).mResourcePath;

    public TextAsset? GetMonsterAI(int monster_id) =>
        ResourceLoader.GetDataAsTextAsset(CMonsterData.GetData(monster_id).mAIPath);

    public string? GetMonsterMotionPath(int motion_id) => CMonsterMotionResourceData.GetData(motion_id).mResourcePath;

    /// <summary>
    /// The monster's row names a common model row, which holds both the model's path and its first
    /// action row, so monsters with the same model row share their actions.
    /// </summary>
    private static CCommonModelResourceData.SCommonModelResourceData ModelOf(int monster_id) =>
        CCommonModelResourceData.GetData(CMonsterData.GetData(monster_id).mModelResourceId);
}

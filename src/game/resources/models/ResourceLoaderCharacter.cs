using static Quorel.CMapCategoryData;
using static Quorel.DefineResource;
using static Quorel.DefineScene;

namespace Quorel;

/// <summary>
/// The player's figure, villagers and everybody else by character id: model, size and the actions that the running scene
/// needs of them. The player's figure has actions of its own, each in up to four shapes.
/// </summary>
public sealed class ResourceLoaderCharacter
{
    public int GetCharacterId(int model_id, int sub_id) => model_id * 100 + sub_id;

    public string? GetCharacterModelPath(int character_id) => ModelOf(character_id).mResourcePath;

    public SceneObject? GetCharacterModel(int character_id) =>
        ResourceLoader.GetDataAsSceneObject(GetCharacterModelPath(character_id));

    /// <summary>Asks for the model and the actions that the running scene needs.</summary>
    public void LoadCharacterResources(int character_id, RESOURCE_CATEGORY category)
    {
        string? model = GetCharacterModelPath(character_id);
        if (!string.IsNullOrEmpty(model)) ResourceLoader.Load(model, category);
        ModelResources.LoadActions(GetCharacterActionPathByScene(character_id, category), category);
    }

    /// <summary>The action files that the running scene needs, in the order of the actions.</summary>
    public List<string?> GetCharacterActionPathByScene(int character_id, RESOURCE_CATEGORY category)
    {
        var (start, count, isHero) = ActionsOf(character_id);
        var scene = SceneStateManager.GetSceneLevel();
        var paths = new List<string?>();
        for (int action = 0; action < count && start >= 0; action++)
        {
            var row = CCharacterActionTimeData.GetData(start + action);
            if (!IsActionNecessaryForScene(row, scene)) continue;
            paths.Add(row.mResourcePath1);
            if (isHero) paths.AddRange([row.mResourcePath2, row.mResourcePath3, row.mResourcePath4]);
        }
        return paths;
    }

    /// <summary>The actions of <see cref="GetCharacterActionPathByScene"/>; none where one isn't loaded.</summary>
    public List<ActionTimeData?> GetCharacterActionByScene(int character_id) =>
        ModelResources.Actions(GetCharacterActionPathByScene(character_id, RESOURCE_CATEGORY.TEMP));

    public bool IsActionNecessaryForScene(CCharacterActionTimeData.SCharacterActionTimeData action_time_data, SCENE scene)
    {
        switch (scene)
        {
            case SCENE.SET_UP_BUNDLE:
                return action_time_data.mIsFieldAction || action_time_data.mIsTownAction || action_time_data.mIsEventAction;
            case SCENE.MYTOWN: return action_time_data.mIsTownAction;
            case SCENE.FIELD: return action_time_data.mIsFieldAction;
            case SCENE.EVENT: return action_time_data.mIsEventAction;
            default:
                SystemLog.OutputLogError("キャラクターの Action を呼び出しているシーンが不正です.");
                return false;
        }
    }

    /// <param name="index">The shape: 1 the figure as a duck, 2 in the dice game, any other the usual one.</param>
    public string? GetCharacterActionPathByActionEnum(int character_id, int action_enum, int index)
    {
        var row = CCharacterActionTimeData.GetData(ModelOf(character_id).mCharacterActionIndex + action_enum);
        return index switch
        {
            1 => row.mResourcePath2,
            2 => row.mResourcePath3,
            _ => row.mResourcePath1,
        };
    }

    /// <summary>Number of the character's action that a file belongs to; -1 for none.</summary>
    public int GetCharacterActionIndex(int character_id, string action_path)
    {
        var (start, count, _) = ActionsOf(character_id);
        for (int action = 0; action < count; action++)
        {
            if (CCharacterActionTimeData.GetData(start + action).mResourcePath1 == action_path) return action;
        }
        SystemLog.OutputLogError("指定の Action が見つかりませんでした.");
        return -1;
    }

    /// <summary>Makes a character as large as characters are in the running scene.</summary>
    public SceneObject? InstantiateCharacterModel(int character_id)
    {
        if (GetCharacterModel(character_id) is not { } model)
        {
            SystemLog.OutputLogError("生成しようとしたキャラクター ID の指定が不正です.");
            return null;
        }
        var character = Scene.Instantiate(model);
        if (PlaceOf(SceneStateManager.GetSceneLevel()) is { } place)
        {
            character.LocalScale *= CMapCategoryData.GetData((int)place).mCharacterScale / 100f;
        }
        return character;
    }

    /// <summary>Lets a character be touched.</summary>
    public void SetCharacterCollider(SceneObject character, int character_id)
    {
        var data = CCharacterData.GetData(character_id);
        var collider = character.Add<CapsuleCollider>();
        collider.Height = data.mCharacterHeight;
        collider.Centre = new(0, data.mCharacterHeight / 2, 0);
        collider.Radius = data.mCharacterDiameter * 0.5f;
    }

    public string? GetCharacterMotionPath(int motion_id) => CCharacterMotionResourceData.GetData(motion_id).mResourcePath;

    private static CCommonModelResourceData.SCommonModelResourceData ModelOf(int character_id) =>
        CCommonModelResourceData.GetData(CCharacterData.GetData(character_id).mModelResourceId);

    /// <summary>The rows of a character's actions, and whether it is the player's figure.</summary>
    private static (int Start, int Count, bool IsHero) ActionsOf(int character_id)
    {
        bool isHero = character_id == CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId;
        return (ModelOf(character_id).mCharacterActionIndex, isHero ? CPlayerActionEnum.Length : CCharacterActionEnum.Length, isHero);
    }

    /// <summary>The kind of place that says how large characters are; none where they have their own size.</summary>
    private static MAP_CATEGORY? PlaceOf(SCENE scene) => scene switch
    {
        SCENE.WORLD => MAP_CATEGORY.MAP_WORLD,
        SCENE.MYHOME => MAP_CATEGORY.MAP_MYROOM,
        SCENE.VILLAGER => MAP_CATEGORY.MAP_HOUSE,
        SCENE.MYTOWN => MAP_CATEGORY.MAP_TOWN,
        SCENE.SANCTUARY => PlaceOf(PlayerManager.GetPlayerDataManager()?.GetMoveSanctuary()),
        SCENE.FIELD => MAP_CATEGORY.MAP_FIELD,
        _ => null,
    };

    private static MAP_CATEGORY? PlaceOf(DefineSanctuary.SANCTUARY_DISTRICT? district)
    {
        switch (district)
        {
            case DefineSanctuary.SANCTUARY_DISTRICT.HOKORA: return MAP_CATEGORY.MAP_HOKORA;
            case DefineSanctuary.SANCTUARY_DISTRICT.FARM: return MAP_CATEGORY.MAP_FARM;
            case DefineSanctuary.SANCTUARY_DISTRICT.MINE: return MAP_CATEGORY.MAP_MINE;
            default:
                SystemLog.OutputLogError("聖域の目的地設定が不正です.");
                return null;
        }
    }
}

namespace Quorel;

/// <summary>A resource path for each scene. Nothing reads it: the scene flow keeps its own list.</summary>
public abstract class CSceneData : Table<CSceneData.SSceneData>
{
    public static TableRows<SSceneData> mSceneDataStructDic => Rows;

    public enum SCENE
    {
        NONE,
        START,
        NETWORK_SETUP,
        SET_UP,
        TITLE,
        WORLD,
        MYHOME,
        VILLAGER,
        MYTOWN,
        SANCTUARY,
        FIELD,
        EVENT,
        SPIRIT_TALK,
        DEBUG,
        VIEW_CHARACTER,
        EDIT_ACTION,
        VIEW_FURNITURE,
        EDIT_STAGE,
        VIEW_SOUND,
        SELECT_EVENT,
        VIEW_ACTION,
        MAX,
    }

    public struct SSceneData
    {
        public int mSCENE;
        [OrNone] public string? mScenePrefabPath;
    }
}

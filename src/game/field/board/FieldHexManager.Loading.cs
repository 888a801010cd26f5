/*
 * Turns the ids in a floor's map data into load requests for ground, obstacles, monsters, trees,
 * chests and effects. LoadStageResources must run first, because it fetches the mMapData that the
 * other methods read. LoadFieldEffect does more than load: it draws the weather and fills the
 * fields for step effects and sounds, where -1 means none. ReleaseStageResources gives back ground
 * and obstacles by the same map data, so it has to run before another layout is fetched.
 */
using static Quorel.CEffectDefine;
using static Quorel.DefineResource;
using static Quorel.StageHexParameter;

namespace Quorel;

/// <summary>Asks for everything that stands, lies, flies or sounds on the board.</summary>
public partial class FieldHexManager
{
    // The weather that this floor has drawn: something before the camera, something on every tile; -1 for none.
    private int mFieldEffectCameraId = -1, mFieldEffectGroundId = -1;

    public void LoadStageResources(int field_stage_id, int stage_layout_id)
    {
        mFieldStageId = field_stage_id;
        mFieldStageLayoutId = stage_layout_id;
        mMapData = ResourceLoader.ResourceLoaderStage.GetFieldStageData(stage_layout_id);
        // A layout without hexes has no ground to load. The map data is already set by then, so
        // ReleaseStageResources can make the same test before it releases the ground.
        if (mMapData.mListHexData.Count == 0) return;
        ResourceLoader.ResourceLoaderGround.LoadGroundResources(mMapData.mMapParam.mGroundId);
        foreach (int id in mMapData.mListObstacleId) ResourceLoader.ResourceLoaderObstacle.LoadObstacleResources(id);
    }

    public void LoadEnemyAndTree()
    {
        foreach (int id in mMapData.mListEnemyId) ResourceLoader.ResourceLoaderMonster.LoadMonsterResources(id);
        foreach (int id in mMapData.mListTreeId) ResourceLoader.ResourceLoaderTree.LoadTreeResources(id);
    }

    public void LoadTreasure()
    {
        foreach (int id in mMapData.mListTreasureBoxId) ResourceLoader.ResourceLoaderTreasure.LoadTreasureBoxResources(id);
    }

    public void LoadGimmick()
    {
        foreach (var hex in mMapData.mListHexData)
        {
            // Hex 0 is a valid destination, so only negative ids mean no warp. The tests are
            // independent: a poisoned hex with a warp requests both sets of effects.
            if (hex.mWarpDestinationHexId >= 0)
                LoadEffects(EFFECT_ENUM.FIELD_WARP_HEX, EFFECT_ENUM.FIELD_WARP_START, EFFECT_ENUM.FIELD_WARP_END);
            if (hex.mHexParam.mCategory == HEX_CATEGORY.POISON) LoadEffects(EFFECT_ENUM.FIELD_POISON_HEX);
            if (hex.mHexParam.mCategory == HEX_CATEGORY.BURN) LoadEffects(EFFECT_ENUM.FIELD_BURN_HEX);
            // Ends the round for a hex without a mana point, so a check for another kind of
            // gimmick belongs above this line.
            if (hex.mManaPointId < 0) continue;
            var mana = CFieldManaPointData.GetData(hex.mManaPointId);
            EffectResourceManager.Load(mana.mLoopEffectId, RESOURCE_CATEGORY.TEMP);
            EffectResourceManager.Load(mana.mEndEffectId, RESOURCE_CATEGORY.TEMP);
        }
    }

    /// <summary>Draws the weather, and takes over how steps look and sound on this ground.</summary>
    public void LoadFieldEffect()
    {
        if (mMapData.mListHexData.Count == 0) return;
        var ground = CFieldBgResourceData.GetData(mMapData.mMapParam.mGroundId);
        // Draws a slot number instead of an effect id, so that both effects come from the same
        // weather: a 2 takes mFieldEffectCameraId02 with mFieldEffectGroundId02. Any result
        // outside 1 to 3 leaves both at -1.
        int weather = Drops.Draw((1, ground.mFieldEffectProb01), (2, ground.mFieldEffectProb02), (3, ground.mFieldEffectProb03));
        (mFieldEffectCameraId, mFieldEffectGroundId) = weather switch
        {
            1 => (ground.mFieldEffectCameraId01, ground.mFieldEffectGroundId01),
            2 => (ground.mFieldEffectCameraId02, ground.mFieldEffectGroundId02),
            3 => (ground.mFieldEffectCameraId03, ground.mFieldEffectGroundId03),
            _ => (-1, -1),
        };

        mFieldMoveNormalEffectId_01 = ground.mMoveNormalEffectId01;
        mFieldMoveKuackaEffectId_01 = ground.mMoveKuackaEffectId01;
        mFieldMoveNormalEffectId_02 = ground.mMoveNormalEffectId02;
        mFieldMoveKuackaEffectId_02 = ground.mMoveKuackaEffectId02;
        mFieldMoveNormalSeId_01 = ground.mMoveNormalSeId01;
        mFieldMoveKuackaSeId_01 = ground.mMoveKuackaSeId01;
        mFieldMoveNormalSeId_02 = ground.mMoveNormalSeId02;
        mFieldMoveKuackaSeId_02 = ground.mMoveKuackaSeId02;

        // Has to follow the assignments above, as it reads the fields they set. A negative id is
        // skipped before its data is looked up.
        foreach (int effect in (ReadOnlySpan<int>)[
            mFieldEffectCameraId, mFieldEffectGroundId, mFieldMoveNormalEffectId_01, mFieldMoveKuackaEffectId_01,
            mFieldMoveNormalEffectId_02, mFieldMoveKuackaEffectId_02])
        {
            if (effect >= 0) ResourceLoader.Load(CEffectResourceData.GetData(effect).mResourcePath);
        }
        foreach (int sound in (ReadOnlySpan<int>)[
            mFieldMoveNormalSeId_01, mFieldMoveKuackaSeId_01, mFieldMoveNormalSeId_02, mFieldMoveKuackaSeId_02])
        {
            if (sound >= 0) SoundResourceManager.Load(CSoundSeResourceData.GetData(sound).mResourcePath);
        }
    }

    public void ReleaseStageResources()
    {
        foreach (int id in mMapData.mListObstacleId) ResourceLoader.ResourceLoaderObstacle.ReleaseObstacleResources(id);
        if (mMapData.mListHexData.Count > 0) ResourceLoader.ResourceLoaderGround.ReleaseGroundResource(mMapData.mMapParam.mGroundId);
    }

    private static void LoadEffects(params ReadOnlySpan<EFFECT_ENUM> effects)
    {
        foreach (var effect in effects) EffectResourceManager.Load(effect, RESOURCE_CATEGORY.TEMP);
    }
}

/*
 * Keeps a gauge over an enemy's head. Initialize looks up the images by their paths, the setters
 * fill them in whenever other code calls them, and the late step alone moves the whole gauge to
 * where the enemy appears on the canvas. An image that isn't found stays null, and its setter then
 * passes over it.
 */
using static Quorel.CEffectPointData;
using static Quorel.CElementData;

namespace Quorel;

/// <summary>What floats over an enemy: its hit points, its element and up to ten statuses.</summary>
public sealed class UIEnemyGaugeController : Component
{
    public const int ADD_STATUS_NUM_MAX = 10;

    private readonly Image?[] mListImageIconAddStatus = new Image?[ADD_STATUS_NUM_MAX];
    private Image? mImageHpGauge, mImageIconElement;
    private SceneObject mCharacterObject = null!;
    private SceneObject? top;

    public void Initialize()
    {
        mImageHpGauge = Object.Get<Image>("Controller/Gauge/Gauge_Hp");
        mImageIconElement = Object.Get<Image>("Controller/Gauge/Icon_StatusCategory");
        // Places count from 0 but the names from 001: place 0 takes Icon_State_Abnormal_001, place
        // 9 takes Icon_State_Abnormal_010.
        for (int i = 0; i < ADD_STATUS_NUM_MAX; i++)
            mListImageIconAddStatus[i] = Object.Get<Image>($"Controller/Status/Icon_State_Abnormal_{i + 1:000}");
    }

    public void SetCharacterObject(SceneObject character_object)
    {
        mCharacterObject = character_object;
        top = character_object.Get<ActionNodesData>()?.GetNode((int)EFFECT_POINT.TOP_FIX);
    }

    public void SetHp(int hp, int hp_max)
    {
        // Hit points below zero count as zero. The cast comes before the division, so 30 of 120
        // fills 0.25; whole numbers would give 0.
        if (mImageHpGauge is not null) mImageHpGauge.Fill = (float)Math.Max(hp, 0) / hp_max;
    }

    public void SetElement(ELEMENT element) =>
        mImageIconElement?.Show(UIManager.AtlasManager.GetElementCategoryIcon((int)element));

    /// <summary>Shows the first ten; free places take no room.</summary>
    public void SetStatus(List<FieldCharacterAddStatusParameter> list_add_status)
    {
        for (int i = 0; i < ADD_STATUS_NUM_MAX; i++)
        {
            if (mListImageIconAddStatus[i] is not { } icon) continue;
            icon.Object.IsActive = i < list_add_status.Count;
            // A hidden place has no entry in the list, so reading on would run past its end. With
            // three statuses, places 0 to 2 go on and 3 to 9 stop here.
            if (!icon.Object.IsActive) continue;
            var status = CAddStatusData.GetData((int)list_add_status[i].mAddStatus);
            icon.Show(UIManager.AtlasManager.GetSpriteFromEtcAtlasByName(status.mIconAtlasName));
        }
    }

    protected override void OnLateStep()
    {
        if (!mCharacterObject.Exists()) return;
        Object.LocalPosition = Camera.Main.WorldToCanvasPoint(
            mCharacterObject.Position + (top?.LocalPosition ?? Vector3.Zero));
    }
}

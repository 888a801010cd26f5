/*
 * Shows a villager's status beside the held icon. SetActive lifts the panel out of the icon onto a
 * mask panel, moves it to one side and plays the animation for that side; SetInactive puts it back
 * and hides it. In between, OnStep refreshes the vitality through UICompanionStatusController.
 */
namespace Quorel;

/// <summary>The panel beside a villager's icon while the player holds it.</summary>
public sealed class UIPartyStatusMiniController : UIStatusMiniControllerBase
{
    public const string Template = DefineResource.PATH_PREFAB_UI_WORLD + "UI_Party_StatusMini";

    private const string State = "UI_Party_StatusMini_Controller_";

    /// <summary>From an icon to its panel, on the side where there is more room.</summary>
    private const float Away = 178;

    private UICompanionStatusController status = null!;
    private UIAnimator? mAnimator;
    private int mCharacterId = -1, mConsumeVitality;

    public override void Initialize()
    {
        status = Object.GetOrAdd<UICompanionStatusController>();
        status.Initialize();
        mAnimator = Object.Get<UIAnimator>("Controller");
    }

    public void SetCharacterInfo(int id)
    {
        mCharacterId = id;
        status.SetCharacter(id);
    }

    public void SetConsumeVitality(int vitality) => mConsumeVitality = vitality;

    public bool GetIsEnable() => Object.IsActive;

    public override void SetActive()
    {
        if (!mIsEnable) return;
        Object.IsActive = true;
        Object.SetParent(UIManager.GetMaskPanel(1), keepWorld: true);
        // Must follow the change of parent: only now is LocalPosition measured from the mask
        // panel. An icon at X 200 gets its panel at 22, one at -200 at -22; 0 counts as left.
        bool isOnRight = Object.LocalPosition.X > 0;
        Object.LocalPosition += new Vector3(isOnRight ? -Away : Away, 0, 0);
        mAnimator?.Play(State + (isOnRight ? "L" : "R"));
        ShowVitality();
    }

    public override void SetInactive()
    {
        Object.SetParent(mParentObject, keepWorld: true);
        // The next SetActive starts from here; otherwise the shift would add up with each opening.
        Object.LocalPosition = Vector3.Zero;
        Object.IsActive = false;
    }

    protected override void OnStep()
    {
        base.OnStep();
        ShowVitality();
    }

    private void ShowVitality()
    {
        if (mCharacterId >= 0)
            status.ShowVitality(PlayerManager.GetPlayerDataManager()!.GetLoveParam(mCharacterId), mConsumeVitality);
    }
}

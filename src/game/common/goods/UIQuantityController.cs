using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Lets the player say how many: one more or less with each touch, ten while a finger rests on the button.</summary>
[Template(DefineResource.PATH_PREFAB_UI_COMMON + "Parts/quantity")]
public sealed class UIQuantityController : UIWindowController
{
    /// <summary>Seconds until a finger counts as resting, and between the steps of ten.</summary>
    private const float Patience = 0.3f;

    [Child("Text_Title")] private readonly Text mTextTitle = null!;
    [Child("Text_Volume")] private readonly Text mTextItemNum = null!;
    [Child("Button_Up")] private readonly UIButtonControllerTouch mButtonControllerItemNumUp = null!;
    [Child("Button_Down")] private readonly UIButtonControllerTouch mButtonControllerItemNumDown = null!;
    private Action<int>? mChanged;
    private int mMost;

    /// <summary>How many the player has chosen.</summary>
    public int Number { get; private set; } = 1;

    public override void Initialize()
    {
        base.Initialize();
        Prepare(mButtonControllerItemNumUp, 1);
        Prepare(mButtonControllerItemNumDown, -1);

        void Prepare(UIButtonControllerTouch button, int step)
        {
            button.SetThreshold(Patience);
            button.SetInterval(Patience);
            button.AddListenerOnTouched(() => Change(step));
            button.AddListenerOnTouchedLongUpdate(() => Change(step * 10));
        }
    }

    /// <summary>Begins with one, or none if there is none.</summary>
    /// <param name="changed">Hears of every choice, the first one too.</param>
    public void Setup(CCommonUiText.COMMON_UI_TEXT title, int most, Action<int> changed)
    {
        mTextTitle.Value = UIManager.GetCommonUIText(title);
        mMost = Math.Max(most, 0);
        mChanged = changed;
        Number = 1;
        Change(0);
    }

    /// <summary>Whether the player may have so many at all.</summary>
    public void ShowAllowed(bool isAllowed) =>
        mTextItemNum.Colour = isAllowed ? Palette.Get("ink") : DefineColor.COMMON_NOT_ENOUGH;

    private void Change(int variation)
    {
        Number = Math.Clamp(Number + variation, Math.Min(1, mMost), mMost);
        if (variation != 0) SoundManager.PlaySE(variation > 0 ? COMMON_SE_SHOP_PLUS : COMMON_SE_SHOP_MINUS);
        mButtonControllerItemNumDown.SetInteractable(Number > 1);
        mButtonControllerItemNumUp.SetInteractable(Number < mMost);
        mTextItemNum.Value = UIManager.GetCommonUIText(ID_UI_TEXT_0001004) + Number;
        mChanged?.Invoke(Number);
    }
}

/*
 * Shows the outcome of a hit as a label that looks after itself. Show is the way in: it reads the
 * first entry of the hits, picks a prefab by it, makes the label, fills it and sets it in place.
 * From then on the label needs no caller: its step destroys it once the movement has ended, and
 * its late step keeps it on the character or destroys it when the character is gone.
 */
using static Quorel.CCommonSoundDefine;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>A number or word that rises over a character who was hit or healed, and goes when its movement ends.</summary>
public sealed class UILabelController : Component
{
    private UIAnimator? mAnimator;
    private Text? mTextNumber;
    private SceneObject? mCharacterObject;

    /// <summary>Lets the first of some hits rise over a character.</summary>
    /// <param name="isHero">What the hero suffers has another colour than what he deals.</param>
    public static void Show(PendingHits hits, SceneObject character, string owner, bool isHero = false)
    {
        // The sign tells the kind: below zero is healing, zero and above is damage.
        int amount = hits.Amounts[0];
        // Healing can't miss, whatever the flag says. An amount of -30 gives the heal label with
        // 30 on it, while 0 with the flag set gives the miss label.
        bool isMiss = amount >= 0 && hits.Misses[0];
        string template = amount < 0 ? "UI_Label_Heal"
            : isMiss ? "UI_Label_Miss"
            : hits.Criticals[0] ? "UI_Label_Critical"
            : "UI_Label_Damage";
        if (isMiss) SoundManager.PlaySE(COMMON_SOUND_ENUM.COMMON_SE_MOTION_MISS);
        var item = UIManager.Make(DefineResource.PATH_PREFAB_UI_FIELD + template, "DamagePop" + owner, UIManager.GetMaskPanel());
        var label = item.Add<UILabelController>();
        label.Initialize();
        label.SetCharacterObject(character);
        // SetNumber logs an error where the label has no text for a number, so a miss, which shows
        // a word, doesn't call it.
        if (!isMiss) label.SetNumber(Math.Abs(amount));
        if (isHero && amount >= 0 && label.mTextNumber is { } number) number.Colour = Palette.Get("coral");
        // Sets the place at once instead of leaving the label where it was made until its first
        // late step.
        label.Follow();
    }

    public void Initialize()
    {
        mAnimator = Object.Get<UIAnimator>("Controller");
        mTextNumber = Object.Get<Text>("Controller/Text_Number");
        if (Object.Get<Text>("Controller/Text_Miss") is { } miss) miss.Value = UIManager.GetCommonUIText(UI_TEXT_FIELD_MISS);
        mCharacterObject = null;
    }

    public void SetCharacterObject(SceneObject character_object) => mCharacterObject = character_object;

    public void SetNumber(int num)
    {
        if (mTextNumber is null) SystemLog.OutputLogError("数値を設定できないラベルに, 数値を入れようとしました.");
        else mTextNumber.Value = num.ToString();
    }

    protected override void OnStep()
    {
        // The pattern also fails for a null animator, so a label without one goes in its first
        // step instead of staying for ever.
        if (mAnimator is not { NormalisedTime: < 1 }) Object.Destroy();
    }

    protected override void OnLateStep()
    {
        if (mCharacterObject.Exists()) Follow();
        else Object.Destroy();
    }

    /// <summary>
    /// The character must be set: Show sets it just before calling this, and OnLateStep checks it
    /// first.
    /// </summary>
    private void Follow() => Object.LocalPosition = Camera.Main.WorldToCanvasPoint(mCharacterObject!.Position);
}

using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;

namespace Quorel;

/// <summary>Lets the last part of a card fall into its gap; then the whole picture shines. One card after the other.</summary>
[Child("Button_OK/Text_Button", Text = CCommonUiText.COMMON_UI_TEXT.ID_UI_TEXT_0000004)]
public sealed class UICardCompleteController : UIWindowController
{
    /// <summary>Seconds until the last part is seen, and until the picture is whole.</summary>
    private const float LastPart = 0.7f, Whole = 1.3f;

    [Child("Card")] private readonly UICardPictureController mCard = null!;
    [Child("Shine")] private readonly SceneObject mShine = null!;
    [Child("Button_OK", Sound = COMMON_SE_ENTER_03)] private readonly UIButtonController mOKButtonController = null!;

    private readonly Queue<(int Card, int LastPart)> mCompleteCards = [];
    private readonly bool[] have = new bool[PlayerCardCollectionParameter.PART_NUM];
    private int mCardId, mLastPart;
    private float time;

    public override void Initialize()
    {
        base.Initialize();
        mOKButtonController.SetListenerOnClick(ShowNext);
    }

    /// <summary>Shows cards in the order in which they were completed.</summary>
    public void SetCard(IEnumerable<(int Card, int LastPart)> complete_cards)
    {
        mCompleteCards.Clear();
        foreach (var card in complete_cards) mCompleteCards.Enqueue(card);
        ShowNext();
    }

    protected override void OnStep()
    {
        float before = time;
        time += Clock.FrameTime;
        if (before < LastPart && time >= LastPart)
        {
            have[mLastPart] = true;
            mCard.SetParts(mCardId, have, is_open: true);
            SoundManager.PlaySE(COMMON_SE_FUKUBIKI_CARD_COMPLETE);
        }
        else if (before < Whole && time >= Whole)
        {
            mCard.SetWhole(mCardId);
            mShine.IsActive = true;
        }
    }

    private void ShowNext()
    {
        if (!mCompleteCards.TryDequeue(out var card))
        {
            UIManager.Close(DefineUI.UI_CALL_DEFINITION.LOTTERY_CARD_COMPLETE);
            return;
        }
        (mCardId, mLastPart) = card;
        time = 0;
        mShine.IsActive = false;
        Array.Fill(have, true);
        have[mLastPart] = false;
        mCard.SetParts(mCardId, have, is_open: true);
    }
}

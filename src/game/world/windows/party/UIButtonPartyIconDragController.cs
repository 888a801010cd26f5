using static Quorel.DefineUI;

namespace Quorel;

/// <summary>Lets the picture of a villager be dragged; a tap opens the villager's page.</summary>
public sealed class UIButtonPartyIconDragController : UIDragControllerBase
{
    private static readonly Action closeStatus = static () => UIManager.Close(UI_CALL_DEFINITION.NPC_STATUS);

    private int mCharacterId = -1;
    private List<int>? mListCharacterId;

    public override void Initialize()
    {
        base.Initialize();
        mFuncTouch = OpenStatus;
    }

    /// <param name="list">Everybody through whose pages the player can leaf.</param>
    public void SetCharacterId(int id, List<int>? list)
    {
        mCharacterId = id;
        mListCharacterId = list;
    }

    public void OpenStatus()
    {
        if (mCharacterId < 0 || mListCharacterId is null) return;
        SoundManager.PlaySE(CCommonSoundDefine.COMMON_SOUND_ENUM.COMMON_SE_PAGE);
        if (UIManager.Open<UINpcStatusManager>() is not { } window) return;
        window.GetUINpcStatusBaseController().SetOnClickClose(closeStatus);
        window.SetNpcList(mListCharacterId);
        window.SetWorldSelectionParty(mCharacterId);
    }
}

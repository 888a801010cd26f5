using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>Cards whose parts the lottery has just begun to hand out.</summary>
internal static class NewCards
{
    /// <summary>More than this many aren't all named.</summary>
    private const int MostNames = 5;

    /// <summary>The cards of which the player hasn't been told; from now on they count as known.</summary>
    public static List<int> Take()
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        var cards = player.GetListCardCollectionParam();
        List<int> fresh = [];
        for (int i = 0; i < cards.Count; i++)
        {
            if (!cards[i].mIsNew) continue;
            fresh.Add(cards[i].mCardId);
            cards[i] = cards[i] with { mIsNew = false };
        }
        return fresh;
    }

    /// <summary>Names the cards of which the player hasn't been told, if there are any; they count as known once he has read it.</summary>
    public static void Announce()
    {
        string? before = UIManager.GetCommonUIText(ID_UI_TEXT_0001012), behind = UIManager.GetCommonUIText(ID_UI_TEXT_0001013);
        List<string?> names = [.. PlayerManager.GetPlayerDataManager()!.GetListCardCollectionParam()
            .Where(static card => card.mIsNew).Select(card => before + Names.Card(card.mCardId) + behind)];
        if (names.Count > 0) Tell(names, static () => Take());
    }

    public static void Tell(List<string?> names, Action read)
    {
        if (UIManager.Open<UIWindowDialog01Manager>()?.GetWindowDialog01Controller() is not { } dialog) return;
        var named = names.Count > MostNames ? names.Take(MostNames - 1) : names;
        string text = UIManager.GetCommonUIText(ID_UI_TEXT_0506007) + string.Concat(named.Select(static name => name + "\n"));
        if (names.Count > MostNames) text += UIManager.GetCommonUIText(ID_UI_TEXT_0506008);
        dialog.Open(DefineUI.UI_DIALOG_01_TYPE.BUTTON_01);
        dialog.SetTextDialog(text);
        dialog.SetFuncButtonOK(read);
    }
}

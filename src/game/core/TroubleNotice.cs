namespace Quorel;

/// <summary>What the player is told when the save or a scene fails. These texts are needed before there are tables of texts.</summary>
internal static class TroubleNotice
{
    public static string Unreadable => Say(
        "セーブデータを読み込めませんでした。\nデータは別の名前で残してあります。\n新しいゲームをはじめます。",
        "Your saved game can't be read.\nIts files are kept under another name.\nA new game begins.");

    public static string TransferBrokenOff => Say(
        "データの引き継ぎが中断されました。\nタイトル画面でやり直せます。\n前のデータは別の名前で残してあります。",
        "The transfer was broken off.\nEnter your keys again at the title.\nYour former save is kept under another name.");

    public static string BrokenPlace => Say(
        "この場所を読み込めませんでした。\nひとつ前にもどります。",
        "This place can't be loaded.\nYou are taken back.");

    public static string BrokenGame => Say(
        "ゲームを開始できませんでした。\nゲームのファイルを読み込めません。",
        "The game can't start.\nSome of its files can't be read.");

    public static string Unwritten(Exception fault) => Say(
        $"セーブできませんでした。\n{Cause(fault)}\nこのまま終了すると、進行が失われます。",
        $"Your game can't be saved.\n{Cause(fault)}\nIf you quit now, your progress is lost.");

    /// <summary>The numbers are those of Unix and of Windows for a full disk, a used-up quota and a disk that is only read.</summary>
    private static string Cause(Exception fault) => (fault, fault.HResult & 0xFFFF) switch
    {
        (IOException, 28 or 122 or 112 or 39) => Say("ディスクの空きがありません。", "The disk is full."),
        (UnauthorizedAccessException, _) or (IOException, 30 or 19) =>
            Say("データフォルダへの書き込みが許可されていません。", "Writing to the data folder isn't allowed."),
        _ => Say("ファイルの書き込みに失敗しました。", "Writing its file has failed."),
    };

    private static string Say(string jp, string en) => Text.Language == TextLanguage.Japanese ? jp : en;
}

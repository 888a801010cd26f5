namespace Quorel;

/// <summary>The texts that every screen shows.</summary>
public static partial class UIManager
{
    /// <summary>A fixed text of a window; nothing, with an error in the log, where there is none.</summary>
    public static string GetCommonUIText(CCommonUiText.COMMON_UI_TEXT define) => CCommonUiText.GetData((int)define).mText!;

    /// <summary>A text that is there before any master data.</summary>
    public static string GetCodeText(DefineText.TEXT_CALL_DEFINITION text_define, BinaryDataSetter.LANGUAGE_TYPE language) =>
        (language == BinaryDataSetter.LANGUAGE_TYPE.EN ? DefineText.DICTIONARY_TEXT_EN : DefineText.DICTIONARY_TEXT_JP)[text_define];

    /// <summary>A text that is there before any master data, in the language of the game.</summary>
    public static string GetCodeText(DefineText.TEXT_CALL_DEFINITION text_define) => GetCodeText(text_define, GameMain.LANGUAGE);
}

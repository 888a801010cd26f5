using static Quorel.CCommonSoundDefine;
using static Quorel.DefineUI;

namespace Quorel;

/// <summary>
/// What all windows have in common in which somebody speaks: the speaker's half-length picture, a name plate, and words that
/// are written letter by letter while the voice is heard.
/// </summary>
public abstract class UISpeechController : UIWindowController
{
    [Child("Character/Sprite_Chara_L")] private readonly Image mImageSpriteCharaLeft = null!;
    [Child("Character/Sprite_Chara_R")] private readonly Image mImageSpriteCharaRight = null!;
    [Child("Conversation/Text_Message")] private readonly Text mTextMessage = null!;
    [Child("Conversation/Sprite_Next")] private readonly Image mImageScroll = null!;
    [Child("CharacterName")] private readonly SceneObject mObjectCharacterName = null!;
    [Child("CharacterName/Band")] private readonly SceneObject mObjectCharacterNameBand = null!;
    [Child("CharacterName/Text_CharacterName")] private readonly Text mTextCharacterName = null!;
    [Child("NEW")] private readonly SceneObject mObjectNewIcon = null!;
    private int mMessageCount, mSoundIndex = -1;

    protected UI_MESSAGE_TYPE MessageType { get; set; } = UI_MESSAGE_TYPE.NONE;

    /// <summary>Who speaks; -1 for nobody.</summary>
    protected int CharacterId { get; set; } = -1;

    /// <inheritdoc cref="CharacterId"/>
    protected int SpiritId { get; set; } = -1;

    /// <summary>The last of the layouts that the window has.</summary>
    protected virtual UI_MESSAGE_TYPE LastType => UI_MESSAGE_TYPE.MESSAGE_CHARACTER_RIGHT;

    /// <summary>English is written three times as fast: its words are that much longer.</summary>
    private static int LettersAStep => GameMain.LANGUAGE == BinaryDataSetter.LANGUAGE_TYPE.EN ? 3 : 1;

    private bool HasType => MessageType >= UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF && MessageType <= LastType;

    public override void Initialize()
    {
        base.Initialize();
        SetNewIconActive(false);
    }

    /// <summary>Lays the window out.</summary>
    public virtual void SetMessageType(UI_MESSAGE_TYPE message_type)
    {
        MessageType = message_type;
        if (!HasType)
        {
            ComplainOfType();
            return;
        }
        mImageSpriteCharaLeft.Object.IsActive =
            message_type is UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT or UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT_WITH_BUTTON;
        mImageSpriteCharaRight.Object.IsActive = message_type >= UI_MESSAGE_TYPE.MESSAGE_CHARACTER_RIGHT;
        mObjectCharacterName.IsActive = message_type != UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_OFF;
        PutNameBeside(isOnRight: message_type == UI_MESSAGE_TYPE.MESSAGE_CHARACTER_RIGHT);
    }

    public void SetCharacterName(int character_name_id) =>
        ShowName(UIManager.ConvertTagText(CCharacterNameText.GetData(character_name_id).mCharacterName));

    public void SetNewIconActive(bool b) => mObjectNewIcon.IsActive = b;

    /// <summary>Lets the speaker's voice be heard until <see cref="StopSE"/>.</summary>
    public void PlaySE()
    {
        int voice = CharacterId >= 1 ? CCharacterData.GetData(CharacterId).mCharacterVoice
            : SpiritId >= 1 ? CSpiritData.GetData(SpiritId).mCharacterVoice : 0;
        if (voice is < 0 or > 3)
        {
            SystemLog.OutputLogError("キャラクターのボイス指定が不正です.");
            return;
        }
        mSoundIndex = SoundManager.PlaySE(COMMON_SOUND_ENUM.COMMON_SE_VOICE_01 + voice, true, Object);
    }

    public void StopSE()
    {
        SoundManager.StopSE(mSoundIndex);
        mSoundIndex = -1;
    }

    /// <summary>Takes a spirit as the speaker, who has a name but no picture.</summary>
    protected bool TakeSpirit(int spirit_id)
    {
        if (spirit_id < 0)
        {
            SystemLog.OutputLogError("精霊 ID の指定が不正です.");
            return false;
        }
        CharacterId = -1;
        SpiritId = spirit_id;
        SetMessageType(UI_MESSAGE_TYPE.MESSAGE_CHARACTER_OFF_NAME_ON);
        ShowName(Names.Spirit(spirit_id));
        return true;
    }

    /// <summary>Shows somebody on the side that the layout has for the speaker, and the hero opposite if it has both.</summary>
    protected void ShowPicture(int character_id)
    {
        if (!HasType) ComplainOfType();
        else if (MessageType == UI_MESSAGE_TYPE.MESSAGE_CHARACTER_RIGHT) Show(mImageSpriteCharaRight, character_id);
        else if (MessageType >= UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT) Show(mImageSpriteCharaLeft, character_id);
        if (MessageType == UI_MESSAGE_TYPE.MESSAGE_CHARACTER_LEFT_WITH_BUTTON)
            Show(mImageSpriteCharaRight, CCharacterDefine.GetData((int)CCharacterDefine.CHARACTER_ENUM.HERO).mCharacterId);

        static void Show(Image image, int person) => image.ShowMasked(
            UIManager.GetSpriteCharacterBodyImage(person), UIManager.GetTextureAlphaCharacterBodyImage(person));
    }

    /// <param name="hasTags">False for what other players have written.</param>
    protected void ShowName(string? name, bool hasTags = true)
    {
        mTextCharacterName.Tags = hasTags;
        mTextCharacterName.Value = name ?? "";
    }

    /// <summary>Begins to write.</summary>
    /// <inheritdoc cref="ShowName"/>
    protected void Begin(string message, bool hasTags = true)
    {
        mTextMessage.Tags = hasTags;
        mTextMessage.Value = message;
        mTextMessage.ShownLetters = mMessageCount = 0;
        ShowNext(false);
        StopSE();
        PlaySE();
    }

    /// <summary>Writes on for a step.</summary>
    /// <returns>Whether everything stands there.</returns>
    protected bool Write()
    {
        int length = mTextMessage.LetterCount;
        mTextMessage.ShownLetters = mMessageCount;
        if (mMessageCount >= length) return true;
        mMessageCount = Math.Min(mMessageCount + LettersAStep, length);
        return false;
    }

    /// <summary>Lets the next step show all that is left.</summary>
    protected void Hurry() => mMessageCount = mTextMessage.LetterCount;

    /// <summary>Shows words that need no writing.</summary>
    protected void ShowWhole(string message)
    {
        mTextMessage.Value = message;
        mTextMessage.ShownLetters = -1;
        ShowNext(false);
    }

    /// <summary>The arrow that waits for a touch.</summary>
    protected void ShowNext(bool isShown) => mImageScroll.Enabled = isShown;

    /// <summary>The name stands below the picture; its ribbon is mirrored there.</summary>
    private void PutNameBeside(bool isOnRight)
    {
        float side = isOnRight ? 1 : -1;
        var place = mObjectCharacterName.LocalPosition;
        mObjectCharacterName.LocalPosition = place with { X = side * MathF.Abs(place.X) };
        mObjectCharacterNameBand.LocalScale = new(-side, 1, 1);
    }

    private static void ComplainOfType() => SystemLog.OutputLogError("メッセージウインドウのタイプが指定されていません.");
}

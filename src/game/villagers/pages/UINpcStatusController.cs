/*
 * Shows one villager on one page and refills itself when SetCharacterInfo is called for another.
 * That method starts loading the picture and hides it; OnStep then checks at each step whether the
 * files are there and shows it. ChangeInformation switches which side is visible. The actions for
 * turning over, closing and the close views come from outside through the setters, and the latter
 * two views get the villager whom the page holds at the touch.
 */
using static Quorel.CCommonSoundDefine.COMMON_SOUND_ENUM;
using static Quorel.CCommonUiText.COMMON_UI_TEXT;

namespace Quorel;

/// <summary>
/// A page about one villager: picture, name and wish, and beside them either the story so far with friendship and skill, or the
/// profile.
/// </summary>
[Template(Template)]
[Child("Status_Controller/Button_2D/Text_Button", Text = ID_UI_TEXT_0403015)]
[Child("Status_Controller/Button_Mode/Text_Button", Text = ID_UI_TEXT_0403016)]
[Child("Status_Controller/RequestOrder/Text_Request", Text = ID_UI_TEXT_0403020)]
public sealed class UINpcStatusController : UIWindowController
{
    public const string Template = DefineResource.PATH_PREFAB_UI_PLAYER + "UI_Villager_Status_Page";

    [Child("Status_Controller/CharacterImage/Mask/Icon_Character")] private readonly Image mNpcImage = null!;
    [Child("Status_Controller/Name/Text_Name")] private readonly Text mTextName = null!;
    [Child("Status_Controller/Button_Book", Sound = COMMON_SE_PAGE)] private readonly UIButtonController mButtonControllerBook = null!;
    [Child("Status_Controller/Button_Book/Text_Button")] private readonly Text mTextButtonBook = null!;
    [Child("Status_Controller/Button_Request", Sound = COMMON_SE_PAGE)]
    private readonly UIButtonController mButtonRequestController = null!;
    [Child("Status_Controller/RequestOrder")] private readonly UIAnimator mAnimatorRequestOrder = null!;
    [Child("Status_Controller/RequestOrder/Thing")] private readonly UIRewardItemController mRequestThing = null!;
    [Child("Status_Controller/Button_2D", Sound = COMMON_SE_ENTER_01)] private readonly UIButtonController mButtonController2DMode = null!;
    [Child("Status_Controller/Button_Mode", Sound = COMMON_SE_ENTER_01)]
    private readonly UIButtonController mButtonController3DMode = null!;
    [Child("Button_Close", Sound = COMMON_SE_CANCEL)]
    private readonly UIButtonControllerAndroidReturn mUIButtonControllerAndroidReturn = null!;
    [Child("Status_Controller/ExplainPage")] private readonly UINpcExplainController mExplainInfo = null!;
    [Child("Status_Controller/ProfilePage")] private readonly UINpcProfileController mProfileInfo = null!;
    /// <summary>
    /// Read by OnStep and by the buttons for picture and model, so it has to match what the page
    /// shows.
    /// </summary>
    private int mCharacterId;

    public override void Initialize()
    {
        base.Initialize();
        // OnStep closes the balloon again.
        mButtonRequestController.SetListenerOnClick(() => mAnimatorRequestOrder.Object.IsActive = true);
    }

    /// <summary>
    /// The button doesn't call ChangeInformation directly: UINpcStatusBaseController passes an
    /// action that does so for all its pages, which keeps them on the same side.
    /// </summary>
    public void SetChangeInfoDelegate(Action action) => mButtonControllerBook.SetListenerOnClick(action);

    public void SetOnClickClose(Action action) => mUIButtonControllerAndroidReturn.SetListenerOnClick(action);

    public void SetOnClickButton2DMode(Action<int> action) => mButtonController2DMode.SetListenerOnClick(() => action(mCharacterId));

    public void SetOnClickButton3DMode(Action<int> action) => mButtonController3DMode.SetListenerOnClick(() => action(mCharacterId));

    public void SetButtonModeEnable(bool b) => mButtonController2DMode.Object.IsActive = mButtonController3DMode.Object.IsActive = b;

    /// <param name="is_render_explain">Whether the page shows the story, not the profile.</param>
    public void SetCharacterInfo(int character_id, bool is_render_explain)
    {
        mCharacterId = character_id;
        ChangeInformation(is_render_explain);
        UIManager.LoadSpriteCharacterImage(character_id);
        // Being hidden is also the signal for OnStep to keep looking for the picture; left
        // visible, the former villager's picture would stay.
        mNpcImage.Object.IsActive = false;
        mTextName.Value = UIManager.ConvertTagText(Names.Character(character_id)) ?? "";
        ShowRequest(Villagers.RequestOf(character_id));
        // Both sides are filled whichever is visible, so turning the page over needs no new
        // lookup.
        mExplainInfo.Show(character_id);
        mProfileInfo.Show(character_id);
    }

    public void ChangeInformation(bool is_render_explain)
    {
        mTextButtonBook.Value = UIManager.GetCommonUIText(is_render_explain ? ID_UI_TEXT_0403011 : ID_UI_TEXT_0403002);
        mExplainInfo.Object.IsActive = is_render_explain;
        mProfileInfo.Object.IsActive = !is_render_explain;
    }

    protected override void OnStep()
    {
        var balloon = mAnimatorRequestOrder.Object;
        // A click counts once the animation has run through, so the click that opened the balloon
        // doesn't close it at once.
        if (balloon.IsActive && InputManager.IsClick(0) && mAnimatorRequestOrder.NormalisedTime >= 1) balloon.IsActive = false;
        if (!mNpcImage.Object.IsActive) ActiveCharacterImage();
    }

    /// <summary>Shows the picture as soon as it is there.</summary>
    private void ActiveCharacterImage()
    {
        var row = CCharacterData.GetData(mCharacterId);
        // A villager without a picture path stays without a picture. The alpha texture is waited
        // for if a path for it is given, since ShowMasked takes both.
        if (string.IsNullOrEmpty(row.mImageTexturePath) || !ResourceLoader.IsLoadEnd(row.mImageTexturePath)
            || (!string.IsNullOrEmpty(row.mImageTextureAlphaPath) && !ResourceLoader.IsLoadEnd(row.mImageTextureAlphaPath))) return;
        mNpcImage.Object.IsActive = true;
        mNpcImage.Material = null;
        mNpcImage.ShowMasked(UIManager.GetSpriteCharacterImage(mCharacterId), UIManager.GetTextureAlphaCharacterImage(mCharacterId));
        mNpcImage.Object.AddRect().AnchoredPosition =
            new(CCharacterSpeciesEnum.GetData(row.mCharacterSpecies).mCharacterListDistance, 0);
    }

    private void ShowRequest(int request_id)
    {
        // Closes a balloon left open for the villager shown before.
        mAnimatorRequestOrder.Object.IsActive = false;
        mButtonRequestController.Object.IsActive = request_id >= 0;
        // A negative id has no request to look up, and button and balloon are already hidden.
        if (request_id < 0) return;
        var request = CRequestData.GetData(request_id);
        // A negative id means that no furniture is asked for; the colour is then passed as 0
        // without a lookup.
        int furniture = request.mNeedLayoutOBJId;
        mRequestThing.Show(request.mNeedItemId, furniture, request.mNeedNum, hidesUnknown: true,
            colour: furniture >= 0 ? UIManager.GetFurnitureColorNumber(furniture, request.mLayoutOBJColorCategory) : 0);
    }
}

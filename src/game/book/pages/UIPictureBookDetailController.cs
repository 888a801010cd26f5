using static Quorel.CCommonUiText.COMMON_UI_TEXT;
using static Quorel.CPictureBookData;

namespace Quorel;

/// <summary>The right page of what is made: its materials, and tags for its colours or levels.</summary>
public sealed class UIPictureBookDetailController : UIWindowController
{
    [Child("Material/Text_Title", Text = UI_TEXT_PICTURE_BOOK_MATERIAL)] private readonly Text mTextTitle = null!;
    [Child("Material/Text_Nothing")] private readonly SceneObject mTextNothing = null!;
    [Child("Material/List/Button_Material_", Count = 6)] private readonly UIPictureBookMaterialController[] mMaterials = null!;
    [Child("Switching/Toggle_", Count = 5)] private readonly UIToggleController[] mToggles = null!;
    [Child("Switching/Toggle_", Count = 5, Then = "/Sprite_Base")] private readonly Image[] mImageSwitching = null!;

    /// <param name="is_known">Whether all materials count as discovered.</param>
    /// <param name="open">Opens the page of a material.</param>
    public void SetMaterials(bool is_known, Action<int> open, params ReadOnlySpan<(int Item, int Num)> materials)
    {
        var player = PlayerManager.GetPlayerDataManager()!;
        for (int i = 0; i < mMaterials.Length; i++)
        {
            var (item, num) = materials[i];
            mMaterials[i].SetStatus(item, num, is_known || player.IsDiscovered(PICTURE_BOOK.ITEM, item), open);
        }
        // The player's first home was simply there.
        mTextTitle.Object.IsActive = Array.Exists(mMaterials, static material => material.Object.IsActive);
        mTextNothing.IsActive = !mTextTitle.Object.IsActive;
    }

    /// <summary>Shows a tag of each colour, the first one chosen.</summary>
    /// <param name="choose">Gets the place of the tag that the player chooses.</param>
    public void SetChoices(IReadOnlyList<Colour> colours, Action<int>? choose)
    {
        for (int i = 0; i < mToggles.Length; i++)
        {
            mToggles[i].Object.IsActive = i < colours.Count;
            if (i >= colours.Count) continue;
            int place = i;
            mToggles[i].SetOn(i == 0);
            mToggles[i].SetListenerOnClick(isOn =>
            {
                if (isOn) choose?.Invoke(place);
            });
            mImageSwitching[i].Colour = colours[i];
        }
    }
}

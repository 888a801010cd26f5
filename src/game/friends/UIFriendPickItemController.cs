namespace Quorel;

/// <summary>Something that the player can choose for their card: a picture with its name.</summary>
[Template(DefineResource.PATH_PREFAB_UI + "Friend/UI_Icon_Item")]
[Template(DefineResource.PATH_PREFAB_UI + "Friend/UI_Skin_Item")]
public sealed class UIFriendPickItemController : UIWindowController
{
    [Child] private readonly UIButtonController mUIButtonController = null!;
    [Child("Sprite_Picture")] private readonly Image mImage = null!;
    [Child("Name/Text_Name")] private readonly Text mTextName = null!;
    [Child("Sprite_IconCheck")] private readonly SceneObject mObjectSpriteIconCheck = null!;
    [Child("Sprite_Cursor")] private readonly SceneObject mObjectSpriteCursor = null!;

    /// <summary>Number of what is shown.</summary>
    public int Id { get; set; }

    /// <param name="action">Gets the number when the entry is tapped.</param>
    public void SetListener(Action<int> action) => mUIButtonController.SetListenerOnClick(() => action(Id));

    public void Show(Sprite? sprite, Material? material, string name)
    {
        mImage.Show(sprite, material);
        mTextName.Value = name;
    }

    /// <summary>Of what the player hasn't met yet, only the shape is shown.</summary>
    public void SetKnown(bool b)
    {
        mImage.Colour = b ? Colour.White : Colour.Black;
        mUIButtonController.SetInteractable(b);
    }

    public void ShowMarks(int? selected, int chosen)
    {
        mObjectSpriteCursor.IsActive = Id == selected;
        mObjectSpriteIconCheck.IsActive = Id == chosen;
    }
}

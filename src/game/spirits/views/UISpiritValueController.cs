using static Quorel.DefineResource;

namespace Quorel;

/// <summary>
/// A number with a name or an icon, and maybe a second number beside it: what the first is going to be, or what is added to it.
/// </summary>
[Template(PATH_PREFAB_UI_SPIRIT + "Parts/value")]
public sealed class UISpiritValueController : UIWindowController
{
    [Child("Text_Status")] private readonly Text? mTextName = null;
    [Child("Icon_Status")] private readonly Image? mImageIcon = null;
    [Child("Text_StatusNum")] private readonly Text mTextNum = null!;
    [Child("Text_StatusNum_Post")] private readonly Text? mTextPost = null;
    private Colour mDefaultColor, mDefaultColorPost;

    public override void Initialize()
    {
        base.Initialize();
        mDefaultColor = mTextNum.Colour;
        if (mTextPost is not null) mDefaultColorPost = mTextPost.Colour;
    }

    public void SetName(CCommonUiText.COMMON_UI_TEXT name)
    {
        if (mTextName is not null) mTextName.Value = UIManager.GetCommonUIText(name);
    }

    public void SetIcon(Sprite? icon) => mImageIcon?.Show(icon);

    /// <summary>Tells the guard against an element. A second element that a spirit hasn't hides the whole.</summary>
    public void SetElement(int element)
    {
        Object.IsActive = element != (int)CElementData.ELEMENT.NORMAL;
        SetIcon(UIManager.AtlasManager.GetElementCategoryIcon(element));
        if (mTextName is not null)
        {
            mTextName.Value = UIManager.GetCommonUIText(CCommonUiText.COMMON_UI_TEXT.UI_TEXT_ELEMENT_GUARD)
                .Replace("[ELEMENT]", Names.Element(element));
        }
    }

    /// <param name="colour">The template's own if none is given.</param>
    public void Set(string num, Colour? colour = null)
    {
        mTextNum.Value = num;
        mTextNum.Colour = colour ?? mDefaultColor;
    }

    /// <param name="isUp">Marks a number that rises.</param>
    public void Set(int num, bool isUp = false) => Set(num.ToString(), isUp ? DefineColor.SPIRIT_PARAM_UP : null);

    /// <inheritdoc cref="Set(string, Colour?)"/>
    public void SetPost(string num, bool isUp = false)
    {
        if (mTextPost is null) return;
        mTextPost.Value = num;
        mTextPost.Colour = isUp ? DefineColor.SPIRIT_PARAM_UP : mDefaultColorPost;
    }
}

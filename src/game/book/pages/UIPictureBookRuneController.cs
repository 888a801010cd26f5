/*
 * Shows one skill's name and explanation; a null text becomes empty, so nothing stays from the
 * spirit shown before.
 */
namespace Quorel;

/// <summary>A skill on the page of a spirit.</summary>
public sealed class UIPictureBookRuneController : UIWindowController
{
    [Child("Text_SkillName")] private readonly Text mTextSkillName = null!;
    [Child("Text_Explain")] private readonly Text mTextSkillExplanation = null!;

    public void Set(string? name, string? explanation)
    {
        mTextSkillName.Value = name ?? "";
        mTextSkillExplanation.Value = explanation ?? "";
    }
}

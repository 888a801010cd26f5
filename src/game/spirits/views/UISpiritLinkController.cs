/*
 * Fills the panel from a spirit's id: SpiritFunctions finds the link, SpiritTexts its two texts,
 * and the link's row the ids for the three member icons.
 */
using static Quorel.DefineResource;

namespace Quorel;

/// <summary>The link to which a spirit belongs: what it does, and who else it takes.</summary>
[Template(PATH_PREFAB_UI_SPIRIT + "Parts/link")]
public sealed class UISpiritLinkController : UIWindowController
{
    [Child("SkillName/Text_SkillName")] private readonly Text mTextLinkSkillName = null!;
    [Child("Text_Explain")] private readonly Text mTextLinkSkillExplanation = null!;
    [Child("Icon_", Count = 3)] private readonly UISpiritLinkMemberController[] mMembers = null!;

    public void Show(int spirit_id)
    {
        int id = SpiritFunctions.GetSpiritLinkId(spirit_id);
        // A negative id means no link. Passing -1 then hides the members, which switch themselves
        // off below 1.
        if (id < 0)
        {
            mTextLinkSkillName.Value = mTextLinkSkillExplanation.Value = SpiritTexts.None;
            foreach (var member in mMembers) member.SetSpirit(-1);
            return;
        }
        var (name, description) = SpiritTexts.Link(id);
        mTextLinkSkillName.Value = name ?? "";
        mTextLinkSkillExplanation.Value = description ?? "";
        var link = CSpiritLinkData.GetData(id);
        // Ids of 5, 8 and 0 would show two icons and hide the third.
        mMembers[0].SetSpirit(link.mLinkSpiritId1);
        mMembers[1].SetSpirit(link.mLinkSpiritId2);
        mMembers[2].SetSpirit(link.mLinkSpiritId3);
    }
}

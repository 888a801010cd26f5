/*
 * Writes small CSV files, builds them with TableKind and looks at the assets, faults and needs
 * that come out. The first test goes on through the game's Setup and GetData and so follows a cell
 * all the way to a row, while the other two stop at the result of the build. The game's tables are
 * static, so Dispose empties their stores, or a later Setup would find them filled and do nothing.
 */
using Quorel.Content;

namespace Quorel.Tests;

/// <summary>From authored tables to the game's, and the faults that the check finds in them.</summary>
public sealed class TableContentTests : ContentTest
{
    public override void Dispose()
    {
        base.Dispose();
        foreach (var file in TableFile.Data.Concat(TableFile.Texts)) file.Store.Clear();
    }

    [Fact]
    public void WhatIsAuthoredIsWhatTheGameReads()
    {
        // In this raw literal, \n is two characters that the build turns into a line break, and a
        // doubled quote stands for one. The .jp and .en columns end up in separate files.
        Write("texts/TipsPageText.csv", """
            mTIPS_PAGE_TEXT_ID,mTipsPageText.jp,mTipsPageText.en
            # A comment.
            3,ひと休み。\nお茶です。,"Take a break, ""tea"" says."
            """);
        Write("tables/Tutorial/TutorialData.csv", """
            mTUTORIAL_TYPE,mNum,mTutorialPageType,mTutorialPageText
            TUTORIAL_FARM_01,0,TUTO_PAGE_DIALOG_S,172
            """);
        var output = Build(new TableKind());

        CTipsPageText.Setup(Asset(output, "Binary/Text/TipsPageText_en"));
        Assert.Equal("Take a break, \"tea\" says.", CTipsPageText.GetData(3).mTipsPageText);
        // A filled table refuses another Setup, so without this the English text would stay and
        // the Japanese assertion would fail.
        CTipsPageText.Clear();
        CTipsPageText.Setup(Asset(output, "Binary/Text/TipsPageText_jp"));
        Assert.Equal("ひと休み。\nお茶です。", CTipsPageText.GetData(3).mTipsPageText);

        CTutorialData.Setup(Asset(output, "Binary/Tutorial/TutorialData"));
        var page = CTutorialData.GetData(28)!.GetData(0);
        // The names from the CSV come back as numbers: TUTORIAL_FARM_01 as key 28,
        // TUTO_PAGE_DIALOG_S as 2. Of the columns left out, the character becomes -1 and the path
        // null.
        Assert.Equal((2, 172, -1, null), (page.mTutorialPageType, page.mTutorialPageText, page.mTutorialPageCharacter, page.mImagePath));

        // Each data table gives one file and each text table two, written or not. A table that
        // nobody wrote, such as ItemData, gives an empty file.
        int files = TableFile.Data.Count + 2 * TableFile.Texts.Count;
        Assert.Equal(files, output.Assets.Count);
        Assert.Empty(Asset(output, "Binary/Item/ItemData").Bytes);
    }

    [Fact]
    public void TheCheckNamesFileRowAndColumn()
    {
        Write("texts/TipsPageText.csv", """
            mTIPS_PAGE_TEXT_ID,mTipsPageText.jp,mTipsPageText.en
            0,やあ,
            0,[player]さん,Dear [playr]
            1,[item]を,"The [item,5]"
            2,うん、まあ,Well, well
            """);
        // Keys 0 and 2 leave a gap at 1, and title 7 points beyond the text keys 0 to 2.
        Write("tables/Tips/TipsData.csv", """
            mTIPS_ID,mTipsTitleTextId,mTipsPageTextId,mTipps
            0,0,1,
            2,7,x,
            """);
        Write("tables/Common/MessageTextTagEnum.csv", """
            mID_MESSAGETEXT_TAG,mSearchWord
            TAG_PLAYER,player
            TAG_ITEM,item
            TAG_EGG,items
            """);
        // Row 0 has parent 1 and row 1 has parent 0, so a climb from either goes round.
        Write("tables/Common/MapData.csv", """
            mMAP_ID,mCategory,mParentMap,mFieldStageId
            0,MAP_WORLD,1,-1
            1,99,0,-1
            2,MAP_TWN,0,-1
            """);
        Write("tables/Effect/EffectColorData.csv", """
            mEFFECT_COLOR_ID,mRed
            1,256
            """);
        Write("tables/Sound/SoundSeResourceData.csv", """
            mSOUND_SE_RESOURCE_ID,mResourcePath
            1,Sound/Pling
            """);
        Write("tables/Tips/Tricks.csv", "");
        Write("texts/TutorialText.csv", "mTUTORIAL_TEXT_ID\n\"172");

        var output = Build(new TableKind());
        // Joined into one string, so that an expected piece may be just the start of a message and
        // other faults may stand between.
        string faults = string.Join('\n', output.Faults);
        foreach (string expected in (string[])
        [
            "texts/TipsPageText.csv:2: mTipsPageText: one language has a text, the other none",
            "texts/TipsPageText.csv:3: mTIPS_PAGE_TEXT_ID: 0 comes twice",
            "texts/TipsPageText.csv:3: mTipsPageText: the game knows no tag [playr]",
            "texts/TipsPageText.csv:4: mTipsPageText: [item] needs a number",
            "texts/TipsPageText.csv:4: mTipsPageText: [item,5] leads nowhere: CItemData has no such row",
            "texts/TipsPageText.csv:5: there are more cells than columns",
            "tables/Tips/TipsData.csv:1: mTipps: the table has no such column",
            "tables/Tips/TipsData.csv:2: mTIPS_ID: there is no row 1",
            "tables/Tips/TipsData.csv:3: mTipsTitleTextId: CTipsPageText has no row 7",
            "tables/Tips/TipsData.csv:3: mTipsPageTextId: \"x\" is no whole number",
            "tables/Common/MessageTextTagEnum.csv:4: mSearchWord: it begins with the word of row 3",
            "tables/Common/MapData.csv:2: mParentMap: the way up the parents never ends",
            "tables/Common/MapData.csv:3: mCategory: MAP_CATEGORY has no 99",
            "tables/Common/MapData.csv:4: mCategory: \"MAP_TWN\" is no MAP_CATEGORY; there are MAP_",
            "tables/Effect/EffectColorData.csv:2: mRed: 256 is not within 0 and 255",
            "tables/Tips/Tricks.csv:1: there is no such table",
            "texts/TutorialText.csv:2: a quote has no end",
        ]) Assert.Contains(expected, faults);
        // A path to a sound is told as a need, together with the file and line that ask for it.
        Assert.Contains(new ContentNeed(AssetKind.Sound, "Sound/Pling", "tables/Sound/SoundSeResourceData.csv", 2), output.Needs);
    }

    [Fact]
    public void WhatNoPlayerCouldMeetIsRefused()
    {
        Write("tables/Item/ItemData.csv", """
            mITEM_ID,mCatalogNumber,mShopPrice
            1,1,20
            2,2,0
            3,3,0
            """);
        Write("tables/Quest/RequestData.csv", """
            mREQUEST_ID,mNeedItemId,mRewardItemId
            1,3,2
            """);
        Write("tables/Town/TownBuildingData.csv", """
            mBUILDING_ID,mCatalogNumber,mBuildingCategory,mBuildingLv
            1,1,MYHOME,1
            2,2,MYHOME,2
            """);
        // SLEEP with a count of 1 is refused and with 2 it passes, while DANGER passes even with
        // 0.
        Write("tables/Skill/MonsterSkillData.csv", """
            mMONSTER_SKILL_ID,mSkillTarget,mAddStatus1,mAddStatusCount1
            1,PLAYER,SLEEP,1
            2,PLAYER,SLEEP,2
            3,PLAYER,DANGER,0
            """);

        var faults = Build(new TableKind()).Faults.Where(static f => f.Contains("nothing gives") || f.Contains("before it acts"));

        // Cutting at the first colon with a space behind it keeps file and line, as the colon
        // before the line number has none.
        Assert.Equal(
            ["tables/Item/ItemData.csv:4", "tables/Skill/MonsterSkillData.csv:2", "tables/Town/TownBuildingData.csv:2"],
            faults.Select(static f => f[..f.IndexOf(": ", StringComparison.Ordinal)]).Order());
    }

    /// <summary>
    /// Single makes the test fail if the path is absent or comes twice.
    /// </summary>
    private static TextAsset Asset(ContentOutput output, string path) =>
        new(path, output.Assets.Single(a => a.Kind == AssetKind.Text && a.Path == path).Data);
}

namespace Quorel;

/// <summary>A gift with its number. The fifth and the tenth day of a round have frames of silver and gold.</summary>
public sealed class UILoginBonusGiftController : UIWindowController
{
    [Child("Icon_Item")] private readonly Image mImageIconItem = null!;
    [Child("Text_ItemName")] private readonly Text mTextItemName = null!;
    [Child("Frame_Silver")] private readonly SceneObject? mFrameSilver = null;
    [Child("Frame_Gold")] private readonly SceneObject? mFrameGold = null;
    [Child("Sprite_Stamp")] private readonly SceneObject? mStamp = null;

    public void Set(LoginBonusGift gift, bool isFramed = true, bool isReceived = false)
    {
        mImageIconItem.ShowEntry(CPictureBookData.PICTURE_BOOK.ITEM, gift.Item);
        mTextItemName.Value = Figures.Counted(Names.Item(gift.Item), gift.Num);
        mFrameSilver?.IsActive = isFramed && gift.Day == 5;
        mFrameGold?.IsActive = isFramed && gift.Day == 10;
        mStamp?.IsActive = isReceived;
    }
}

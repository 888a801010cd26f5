using static Quorel.PlayerCardCollectionParameter;

namespace Quorel;

/// <summary>A card with its name: the parts that are there, or the whole picture.</summary>
public sealed class UICardPictureController : UIWindowController
{
    /// <summary>The name is grey until the card is whole.</summary>
    private static readonly Colour unfinished = new(0.54f, 0.52f, 0.49f);

    [Child("Title/Text_Title")] private readonly Text mCardName = null!;
    [Child("Picture")] private readonly Image mPicture = null!;
    [Child("CardParts/Icon_CardParts_", Count = PART_NUM)] private readonly Image[] mIconCardParts = null!;

    /// <param name="have">Which parts are shown.</param>
    /// <param name="is_open">Whether the card's name is known.</param>
    public void SetParts(int card_id, bool[] have, bool is_open)
    {
        SetName(card_id, is_open, unfinished);
        mPicture.Show(null);
        for (int i = 0; i < PART_NUM; i++)
        {
            var part = have[i] ? UIManager.AtlasManager.GetCardParts(card_id, i) : null;
            mIconCardParts[i].Show(part, part is null ? null : UIManager.AtlasManager.GetCardPartsMaterials(card_id, i));
        }
    }

    public void SetWhole(int card_id)
    {
        SetName(card_id, is_open: true, Palette.Get("ink"));
        string? path = CCardCollectionResourceData.GetData(CCardCollectionData.GetData(card_id).mResourceId).mResourcePath;
        mPicture.Show(ResourceLoader.GetData(path) is Texture picture ? Sprite.Over(picture) : null);
        foreach (var part in mIconCardParts) part.Show(null);
    }

    private void SetName(int card_id, bool is_open, Colour colour)
    {
        mCardName.Colour = colour;
        string? name = Names.Card(card_id);
        mCardName.Value = (is_open ? name : UIManager.ConvertTextQuestionMark(name)) ?? "";
    }
}

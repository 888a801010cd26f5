/*
 * Checks which spirits the catalogue lists and which of them pass the chosen filters. Filters of
 * the same kind widen the choice, while filters of different kinds narrow it.
 */
namespace Quorel.Tests.Game;

public sealed class BookCatalogTests : PlayerTest
{
    /// <param name="chosen">The filters "element,stage"; -1 where one says nothing.</param>
    [Theory]
    [InlineData("", "11 12 21 22")]
    [InlineData("1,-1", "11 12")]
    [InlineData("1,-1 2,-1", "11 12 21 22")]
    [InlineData("1,-1 -1,2", "12")]
    [InlineData("3,-1", "")]
    [InlineData("-1,-1", "11 12 21 22")]
    public void AnEntryMustFitOneChosenFilterOfEachKind(string chosen, string fitting)
    {
        // The last two have no number, or belong to a chapter that isn't out.
        Rows([.. new[] { 11, 12, 21, 22, 31, 41 }.Select(static id => new CSpiritData.SSpiritData
        {
            mSPIRIT_ID = id, mCatalogNumber = id == 31 ? 0 : id, mChapterId = id == 41 ? 2 : 1, mChapterIdEn = id == 41 ? 2 : 1,
            mElementMain = id / 10, mEvoLevel = id % 10,
        })]);
        // The tens of a number are the element and the units the stage: "1,-1 -1,2" asks for
        // element 1 and stage 2, which leaves 12. Element 3 finds nothing, since 31 isn't among
        // the entries at all.
        var catalog = BookCatalog.Of(CPictureBookData.PICTURE_BOOK.SPIRIT)!;
        BookFilter[] filters = [.. chosen.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(static f => new BookFilter(null, null, [.. f.Split(',').Select(int.Parse)]))];
        Assert.Equal(fitting, string.Join(' ', catalog.Entries.Where(id => catalog.Fits(id, filters))));
    }
}

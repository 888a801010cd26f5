namespace Quorel.Tests.Game;

public sealed class BookCatalogTests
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
        var catalog = new BookCatalog
        {
            Rows = [11, 12, 21, 22, 31, 41],
            // The last two have no number, or belong to a chapter that isn't out.
            Place = static id => (id == 31 ? 0 : id, id == 41 ? 2 : 1, id == 41 ? 2 : 1),
            NameOf = static _ => null,
            KindsOf = static id => [id / 10, id % 10],
        };
        BookFilter[] filters = [.. chosen.Split(' ', StringSplitOptions.RemoveEmptyEntries)
            .Select(static f => new BookFilter(null, null, [.. f.Split(',').Select(int.Parse)]))];
        Assert.Equal(fitting, string.Join(' ', catalog.Entries.Where(id => catalog.Fits(id, filters))));
    }
}

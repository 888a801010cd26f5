namespace Quorel;

/// <summary>Kinds that a filter offers, and the places of those that the player has chosen. None chosen means all.</summary>
public sealed class FilterOffer
{
    public List<int> Ids { get; } = [];

    public List<int> Places { get; } = [];

    public bool IsAll => Places.Count == 0 || Places.Count == Ids.Count;

    /// <summary>What is let through.</summary>
    public List<int> Wanted => Places.Count == 0 ? Ids : Places.ConvertAll(place => Ids[place]);

    public void Choose(List<int> places)
    {
        Places.Clear();
        Places.AddRange(places);
    }

    public void Clear()
    {
        Ids.Clear();
        Places.Clear();
    }
}

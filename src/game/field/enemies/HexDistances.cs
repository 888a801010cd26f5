namespace Quorel;

/// <summary>Steps from one hex to others. The near ones come first, equally near ones as the search found them.</summary>
internal sealed class HexDistances
{
    private readonly Dictionary<int, int> steps = [];

    /// <summary>What is known, in the order in which it was found.</summary>
    public List<int> Hexes { get; } = [];

    public int this[int hex] => steps[hex];

    public bool Knows(int hex) => steps.ContainsKey(hex);

    /// <summary>Searches anew.</summary>
    /// <param name="passes">Whether the search goes over a hex.</param>
    public void Search(FieldHexManager board, int from, Func<int, bool> passes)
    {
        steps.Clear();
        Hexes.Clear();
        Add(from, 0);
        for (int i = 0; i < Hexes.Count; i++)
        {
            int hex = Hexes[i];
            foreach (int next in board.GetListNeighbors(hex))
            {
                if (!Knows(next) && passes(next)) Add(next, steps[hex] + 1);
            }
        }
    }

    private void Add(int hex, int distance)
    {
        steps.Add(hex, distance);
        Hexes.Add(hex);
    }
}

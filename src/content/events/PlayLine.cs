namespace Quorel.Content;

/// <summary>A line of a play with the deeper lines that follow it. Empty lines and those that begin with # say nothing.</summary>
internal sealed record PlayLine(int Number, string Text)
{
    public List<PlayLine> Block { get; } = [];

    public static List<PlayLine> Read(string text)
    {
        var top = new PlayLine(0, "");
        var open = new Stack<(int Indent, PlayLine Line)>([(-1, top)]);
        int number = 0;
        foreach (string raw in text.Split('\n'))
        {
            number++;
            string content = raw.Trim();
            if (content.Length == 0 || content[0] == '#') continue;
            int indent = raw.Length - raw.TrimStart().Length;
            while (open.Peek().Indent >= indent) open.Pop();
            var line = new PlayLine(number, content);
            open.Peek().Line.Block.Add(line);
            open.Push((indent, line));
        }
        return top.Block;
    }

    /// <exception cref="PlayFault">Lines stand further in, where they would get lost.</exception>
    public void RefuseBlock()
    {
        if (Block.Count > 0) throw new PlayFault(Block[0].Number, $"nothing can stand further in than line {Number}");
    }
}

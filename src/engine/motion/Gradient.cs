/*
 * Blends linearly between the keys on either side of a time and holds the end colours beyond them;
 * TryParse builds the keys from text and gives up at the first bad group.
 */
using System.Diagnostics.CodeAnalysis;

namespace Quorel.Engine;

/// <summary>
/// Colours over time from 0 to 1. Templates write a colour and its time, like "paper 0; honey 0.4; #FAC14C00 1"; a
/// single colour needs no time.
/// </summary>
public sealed class Gradient(params (float Time, Colour Colour)[] keys)
{
    public Colour At(float time)
    {
        if (keys.Length == 0) return Colour.White;
        int next = 0;
        while (next < keys.Length && keys[next].Time <= time) next++;
        if (next == 0) return keys[0].Colour;
        if (next == keys.Length) return keys[^1].Colour;
        var (from, to) = (keys[next - 1], keys[next]);
        // With keys at 0, 0.4 and 1, time 0.7 gives (0.7 - 0.4) / 0.6 = 0.5, halfway between the
        // last two colours.
        return Colour.Lerp(from.Colour, to.Colour, (time - from.Time) / (to.Time - from.Time));
    }

    public static bool TryParse(string text, [NotNullWhen(true)] out Gradient? gradient)
    {
        gradient = null;
        string[] groups = KeyText.Groups(text);
        var keys = new (float Time, Colour Colour)[groups.Length];
        for (int i = 0; i < groups.Length; i++)
        {
            string[] words = KeyText.Words(groups[i]);
            // A lone colour keeps the new array's time of 0.
            bool isAlone = words.Length == 1 && groups.Length == 1;
            if (!isAlone && (words.Length != 2 || !KeyText.TryNumber(words[1], out keys[i].Time))) return false;
            // Times must rise, since At stops its search at the first later key.
            if (!Palette.TryParse(words[0], out keys[i].Colour) || (i > 0 && keys[i].Time <= keys[i - 1].Time)) return false;
        }
        gradient = new(keys);
        return keys.Length > 0;
    }
}

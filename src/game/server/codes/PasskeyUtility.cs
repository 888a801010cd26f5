using System.Globalization;

namespace Quorel;

/// <summary>
/// The two codes of 13 digits by which an account moves to another device, made of the account's number and its moving token.
/// They are secrets and never go into a log.
/// </summary>
public static class PasskeyUtility
{
    // Codes are read only by a build with the same masks.
    private const ulong PASSKEY_MASK = 0x5B_3C91E7A4;
    private const ulong PASSWORD_MASK = 0xA6_72D80F1B;

    /// <summary>Makes the codes; if the numbers are none, they stay empty and <paramref name="failed_func"/> runs.</summary>
    public static void Encode(Action failed_func, string user_id, string moving_token, out string passkey, out string password)
    {
        passkey = password = "";
        if (!TryRead(user_id, out ulong user) || !TryRead(moving_token, out ulong token))
        {
            failed_func();
            return;
        }
        passkey = Write(user ^ token ^ PASSKEY_MASK);
        password = Write(token ^ PASSWORD_MASK);
    }

    /// <summary>Reads the codes; if they are none, the numbers stay empty and <paramref name="failed_func"/> runs.</summary>
    public static void Decode(Action failed_func, string? passkey, string? password, out string user_id, out string moving_token)
    {
        user_id = moving_token = "";
        if (!TryRead(Undisguise(passkey), out ulong key) || !TryRead(Undisguise(password), out ulong word))
        {
            failed_func();
            return;
        }
        ulong token = word ^ PASSWORD_MASK;
        user_id = (key ^ token ^ PASSKEY_MASK).ToString("D12", CultureInfo.InvariantCulture);
        moving_token = token.ToString("D12", CultureInfo.InvariantCulture);
    }

    /// <summary>A code looks odd with a 0 in front, so another digit stands there; never 1, which can be a true one.</summary>
    private static string Write(ulong value)
    {
        string digits = value.ToString("D13", CultureInfo.InvariantCulture);
        return digits[0] == '0' ? Dice.Range(2, 9) + digits[1..] : digits;
    }

    private static string? Undisguise(string? code) => string.IsNullOrEmpty(code) || code[0] == '1' ? code : code[1..];

    private static bool TryRead(string? digits, out ulong value) =>
        ulong.TryParse(digits, NumberStyles.None, CultureInfo.InvariantCulture, out value);
}

using System.Globalization;
using System.Security.Cryptography;

namespace Quorel.Services;

/// <summary>All accounts, and who is who. Commands change them here; <see cref="Save"/> writes down what they touched.</summary>
internal sealed class World : IDisposable
{
    /// <summary>Seconds for which a token is good.</summary>
    private const long TokenLife = 24 * 60 * 60;

    private readonly Dictionary<uint, Account> accounts;
    private readonly Dictionary<string, Account> byPublicId;
    private readonly Dictionary<string, (Account Owner, long End)> tokens = [];
    private readonly HashSet<Account> touched = [];

    /// <param name="store">Is this world's from now on.</param>
    public World(Store store, Random chance)
    {
        Chance = chance;
        Store = store;
        try
        {
            accounts = store.ReadAccounts().ToDictionary(a => a.user_id);
            byPublicId = accounts.Values.ToDictionary(a => a.PublicId);
        }
        catch
        {
            store.Dispose();
            throw;
        }
        Residents.Settle(this);
    }

    public Store Store { get; }

    /// <summary>Decides what the residents do; secrets never come from it.</summary>
    public Random Chance { get; }

    public IReadOnlyCollection<Account> Accounts => accounts.Values;

    public static string NewId() => Guid.NewGuid().ToString("N");

    /// <summary>Compares dates like 20260401. A clock that is set back and forth brings no new day.</summary>
    public static bool IsLater(string date, string than) => string.CompareOrdinal(date, than) > 0;

    public void Dispose() => Store.Dispose();

    /// <summary>Adds an account, with numbers of its own.</summary>
    /// <param name="user_id">The number that it would like, if that is free.</param>
    public Account Create(string client_token, uint user_id = 0)
    {
        var account = new Account
        {
            user_id = user_id > 0 && !accounts.ContainsKey(user_id) ? user_id : accounts.Keys.DefaultIfEmpty().Max() + 1,
            client_token = client_token,
            items_modify_id = NewId(),
            follow_modify_id = NewId(),
            moving_token = NewMovingToken(),
        };
        do account.profile.pseudo_user_id = Chance.Next(100_000_000, 1_000_000_000).ToString(CultureInfo.InvariantCulture);
        while (!byPublicId.TryAdd(account.PublicId, account));
        accounts.Add(account.user_id, account);
        Touch(account);
        return account;
    }

    /// <summary>The number that goes into the codes for moving: they have room for 40 bits.</summary>
    public static ulong NewMovingToken() => BitConverter.ToUInt64([.. RandomNumberGenerator.GetBytes(5), 0, 0, 0]);

    public Account? TryFind(uint user_id) => accounts.GetValueOrDefault(user_id);

    public Account? TryFind(string public_id) => byPublicId.GetValueOrDefault(public_id);

    /// <summary>The user with a public number; he must exist.</summary>
    public Account Get(string public_id) => TryFind(public_id) ?? throw new Refusal(ProtocolErrors.ErrorCode.NOT_EXIST_USER_ID);

    public string[] PublicIds(List<uint> users) => [.. users.Select(id => accounts[id].PublicId)];

    public List<Account> FollowedBy(Account user) => user.follows.ConvertAll(id => accounts[id]);

    public List<Account> FollowersOf(Account user) => [.. accounts.Values.Where(a => a.follows.Contains(user.user_id))];

    public void Follow(Account user, Account followed)
    {
        user.follows.Add(followed.user_id);
        MarkFollowing(user, followed);
    }

    public void Unfollow(Account user, Account followed)
    {
        user.follows.Remove(followed.user_id);
        MarkFollowing(user, followed);
    }

    public (string Token, long End) GiveToken(Account account, long time)
    {
        foreach (var (old, (_, end)) in tokens)
        {
            if (end <= time) tokens.Remove(old);
        }
        var (token, until) = (UniqueToken.create(), time + TokenLife);
        tokens.Add(token, (account, until));
        return (token, until);
    }

    /// <summary>Whoever has spoken for an account so far must prove his right again.</summary>
    public void EndTokens(Account account)
    {
        foreach (var (token, (owner, _)) in tokens)
        {
            if (owner == account) tokens.Remove(token);
        }
    }

    /// <summary>Whose token it is. One that nobody knows counts as expired, so that its bearer asks for a new one.</summary>
    public Account OwnerOf(string token, long time) =>
        tokens.TryGetValue(token, out var known) && known.End > time
            ? known.Owner
            : throw new Refusal(ProtocolErrors.ErrorCode.EXPIRED_AUTH_TOKEN);

    /// <summary>
    /// Notes that a user is there. What a clock that ran ahead has noted for days to come still counts on the day on which it
    /// is set right, so that this day brings nothing twice. The next one forgets it, and nobody waits any longer.
    /// </summary>
    public void Greet(Account user, Letter letter)
    {
        string lastDay = Letter.DateOf(TimeSupervision.GetDateTime(user.last_access_utime));
        user.last_access_utime = letter.Time;
        if (!IsLater(letter.Date, lastDay)) return;
        foreach (var account in accounts.Values)
        {
            account.last_access_utime = Math.Min(account.last_access_utime, letter.Time);
            if (IsLater(account.today.date, letter.Date)) account.today = new();
            foreach (var card in account.bonuses.Where(card => IsLater(card.date, letter.Date))) card.date = "";
            Touch(account);
        }
    }

    /// <summary>A user's day, which begins empty.</summary>
    public Day DayOf(Account account, string date)
    {
        if (IsLater(date, account.today.date))
        {
            account.today = new Day { date = date };
            Touch(account);
        }
        return account.today;
    }

    /// <summary>Notes that an account has changed.</summary>
    public void Touch(Account account) => touched.Add(account);

    /// <summary>Writes down what has changed, and an answer that must never be worked out again.</summary>
    public void Save((uint User, string Id, byte[] Text)? answer = null)
    {
        if (touched.Count == 0 && answer is null) return;
        Store.Write(() =>
        {
            foreach (var account in touched) Store.WriteAccount(account);
            if (answer is var (user, id, text)) Store.WriteAnswer(user, id, text);
        });
        touched.Clear();
    }

    private void MarkFollowing(Account user, Account followed)
    {
        user.follow_modify_id = followed.follower_modify_id = NewId();
        Touch(user);
        Touch(followed);
    }
}

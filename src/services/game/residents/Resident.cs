namespace Quorel.Services;

/// <summary>Somebody who lives on the server and is to others what another player would be.</summary>
/// <param name="Icon">The villager on the card.</param>
/// <param name="Spirits">The deck.</param>
/// <param name="Home">None for somebody who has never arranged a room.</param>
internal sealed record Resident(
    Said Name, Said Town, Said Comment, uint Icon, uint Skin, uint Level, (uint Id, uint Level)[] Spirits, Interior? Home)
{
    /// <summary>Whether others have sent the resident all the tickets that a day allows, however early the player comes.</summary>
    public bool IsAlwaysFull { get; init; }

    /// <summary>Whether as many others follow the resident as can.</summary>
    public bool IsFamous { get; init; }

    /// <summary>How many others give the resident a love point each day.</summary>
    public uint Admirers => IsFamous ? 12 : Level % 7;

    /// <summary>What the resident says of himself.</summary>
    public UserInformation Profile(Call call) => new()
    {
        user_name = call.Say(Name),
        town_name = call.Say(Town),
        comment = call.Say(Comment),
        icon_id = Icon,
        skin_id = Skin,
        level = Level,
        sprite_list = Array.ConvertAll(Spirits, s => new SpriteInfo { sprite_id = s.Id, sprite_level = s.Level }),
    };
}

namespace Quorel;

/// <summary>The lines of a character's profile.</summary>
public static class CCharacterProfileCategoryEnum
{
    public enum PROFILE_CATEGORY
    {
        SPECIES,
        FAVORITETHING,
        DISLIKE,
        MOTTO,
        SECRET,
        BIRTHDAY,

        /// <summary>The kind of house that the character likes; for those who need none, a hobby.</summary>
        HOUSEORHOBBY,

        FAVORITETREASURE,
        MAX,
    }
}

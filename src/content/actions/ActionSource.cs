using System.Text.Json.Serialization;

namespace Quorel.Content;

/// <summary>
/// An action as it is authored: what is seen, heard and hit at which second. Times may be lists where a thing happens several
/// times. Clips go without "models/", effects without "Effect/", sounds without "sounds/".
/// <code>
/// {
///   "for": { "element": ["", "fire", "water"] },       an action for each; "-{element}" falls away where it is empty
///   "clips": [{ "play": "people/attack" }],            the action lasts as long as its clips unless it says "length"
///   "effects": [{ "at": 0.1, "show": "weapon_{element}", "on": "R_weapon_loc", "follows": true }],
///   "sounds": [{ "at": 0.25, "play": "hit/swish" }],
///   "hits": [{ "at": 0.36, "show": "hit_{element}", "on": "Middle", "play": "hit/bonk" }],
///   "camera": [{ "at": 0.36, "shake": [0.05, 0.05, 0], "calms": 0.01 }]
/// }
/// </code>
/// </summary>
internal sealed class ActionSource
{
    public Dictionary<string, string[]> For = [];

    /// <summary>Begins again after its end.</summary>
    public bool Loops;

    public float? Length;

    /// <summary>When the character may begin something else.</summary>
    public float Free;

    public Clip[] Clips = [];
    public Effect[] Effects = [];
    public Sound[] Sounds = [];
    public Hit[] Hits = [];
    public Status[] Statuses = [];
    public Unique[] Uniques = [];
    public Lens[] Camera = [];

    /// <summary>
    /// A clip along which the camera flies, counted from the character: it moves its own object, whose scale has the angle of view
    /// as its z. While it plays, it alone says what the camera does.
    /// </summary>
    public string? Flight;

    /// <summary>When the camera may be taken from its flight.</summary>
    public float FlightFree;

    public sealed class Clip
    {
        public Moments At = Moments.Start;
        [JsonRequired] public string Play = "";

        /// <summary>The clip repeats while the action runs on.</summary>
        public bool Loops;

        public float Until = -1;
    }

    public class Look
    {
        /// <summary>The node at which it appears.</summary>
        public string On = "Middle";

        /// <summary>Shift from the node, and degrees.</summary>
        public float[] Shift = [0, 0, 0], Turn = [0, 0, 0];

        public float Size = 1;
        public float Speed = 1;

        /// <summary>Name of a row of EffectColorData.</summary>
        public string? Tint;

        /// <summary>Name of a layer in place of the effect's own.</summary>
        public string? Layer;
    }

    public sealed class Effect : Look
    {
        public Moments At = Moments.Start;
        [JsonRequired] public string Show = "";

        /// <summary>Moves with its node.</summary>
        public bool Follows;

        /// <summary>Stays upright, however the character is turned.</summary>
        public bool Level;

        /// <summary>Appears on the targets instead of the character.</summary>
        public bool OnTargets;

        /// <summary>When one that loops stops; else it goes with the action.</summary>
        public float Until = -1;

        /// <summary>Of all with the same number only one has its turn; the character's logic says which.</summary>
        public int? OneOf;
    }

    public sealed class Sound
    {
        public Moments At = Moments.Start;
        [JsonRequired] public string Play = "";

        /// <inheritdoc cref="Effect.OneOf"/>
        public int? OneOf;
    }

    /// <summary>An effect on the targets.</summary>
    public class Sight : Look
    {
        public string? Show;
    }

    /// <summary>Something happens to the targets, with up to two effects and a sound.</summary>
    public class Moment : Sight
    {
        [JsonRequired] public Moments At = Moments.Start;
        public Sight? Also;
        public string? Play;
    }

    public sealed class Hit : Moment
    {
        /// <summary>The targets show that it hurts, and which statuses they have got.</summary>
        public bool Hurts = true, ShowsStatuses = true;
    }

    /// <summary>A status comes due.</summary>
    public sealed class Status : Moment
    {
        public int Id;
    }

    /// <summary>What only the character's own logic knows how to show.</summary>
    public sealed class Unique : Moment
    {
        public int Target;
    }

    /// <summary>What the camera does: a shake that calms down by so much a frame, a narrower view, a slide.</summary>
    public sealed class Lens
    {
        public float At;

        public float[] Shake = [0, 0, 0], Turn = [0, 0, 0];

        public float Calms;

        public float Until = -1;

        /// <summary>The angle of view to reach.</summary>
        public float View;

        /// <summary>How far the camera moves along x and y.</summary>
        public float[]? Slide;

        /// <summary>The slide counts from the character's place.</summary>
        public bool ToSelf;

        /// <summary>For view and slide: the seconds to get there, to stay and to go back.</summary>
        public float[] Seconds = [0, 0, 0];
    }
}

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
    public Lens[] Camera = [];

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
    }

    public sealed class Sound
    {
        public Moments At = Moments.Start;
        [JsonRequired] public string Play = "";
    }

    public sealed class Hit : Look
    {
        [JsonRequired] public Moments At = Moments.Start;
        public string? Show;
        public string? Play;
    }

    /// <summary>What the camera does: a shake that calms down by so much a frame, or a narrower view.</summary>
    public sealed class Lens
    {
        public float At;

        public float[] Shake = [0, 0, 0], Turn = [0, 0, 0];

        public float Calms;

        public float Until = -1;

        /// <summary>The angle of view to reach, and the seconds to get there, to stay and to go back.</summary>
        public float View;

        public float[] Seconds = [0, 0, 0];
    }
}

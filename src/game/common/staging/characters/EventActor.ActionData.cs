namespace Quorel;

public abstract partial class EventActor
{
    /// <summary>Something to do. Each kind looks at those fields only that mean something to it.</summary>
    public struct ActionData
    {
        public TYPE type;

        /// <summary>Id of the character who is walked or turned to.</summary>
        public int targetCharaIndex;

        /// <summary>Where to, how far on each axis, or round which point.</summary>
        public Vector3 targetposition;

        public Vector3 targetrotate;
        public float distance;

        /// <summary>How far somebody who walks round something looks away from his path.</summary>
        public float orientation;

        /// <summary>
        /// A heading; the angle of a way round something; how much is seen of who fades; the seconds of a timed turn.
        /// </summary>
        public float direction;

        public int rotDir;

        /// <summary>The motion that goes with it; -1 for none.</summary>
        public int actionId;

        /// <summary>Units or degrees a second; the seconds that it takes to fade.</summary>
        public float speed;

        /// <summary>Seconds before it begins.</summary>
        public float delay;

        public enum TYPE
        {
            MOVE_TO_CHARA,
            MOVE_LOCATION,
            MOVE_RELATIVE,
            MOVE_DIRECTION,
            MOVE_ORIENTATION,
            MOVE_CHARACTER_DISTANCE,
            MOVE_CIRCLE,
            PLAY_MOTION,
            TURN_TO_CHARA,
            TURN_ANGLE,
            TURN_DIRECTION,
            ROTATE_XYZ,
            ROTATE_XYZ_ATTIME,
            FADE_CHARACTER,
        }
    }
}

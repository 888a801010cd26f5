namespace Quorel.Engine;

public sealed partial class ParticleSystem
{
    protected internal override void OnAnimate()
    {
        if (!IsPlaying) return;
        float seconds = Clock.FrameTime * PlaybackSpeed;
        Move(seconds);
        if (isClockRunning) RunClock(seconds);
    }

    /// <summary>Ages and moves all; the survivors close up, the elder ones staying in front of the array.</summary>
    private void Move(float seconds)
    {
        var pull = Down * (Gravity * seconds);
        float kept = Math.Max(0, 1 - Drag * seconds);
        int alive = 0;
        for (int i = 0; i < Count; i++)
        {
            ref var particle = ref particles[i];
            particle.Age += seconds;
            if (particle.Age >= particle.Life) continue;
            particle.Velocity = particle.Velocity * kept + pull;
            particle.Position += particle.Velocity * seconds;
            particle.Angle += particle.Spin * seconds;
            if (alive != i) particles[alive] = particle;
            alive++;
        }
        Count = alive;
    }

    private void RunClock(float seconds)
    {
        float left = seconds;
        while (isClockRunning && left > 0)
        {
            float stretch = Math.Min(left, Math.Max(Round - time, 0));
            EmitBetween(time, time + stretch, seconds);
            left -= stretch;
            time += stretch;
            if (time < Round) continue;
            isClockRunning = Loops;
            if (Loops) time = 0;
        }
    }

    /// <summary>A round without any length would have no room for its bursts.</summary>
    private float Round => Math.Max(Duration, 1e-3f);

    private void EmitBetween(float from, float to, float frame)
    {
        if (!Emits) return;
        foreach (var (moment, count) in Bursts)
        {
            if (moment < from || moment >= to) continue;
            for (int left = (int)(count.At(NextChance()) + 0.5f); left > 0; left--) Emit(0);
        }
        // Particles of a steady stream get ages within the frame, else they would come in visible rows.
        for (owed += Rate * (to - from); owed >= 1; owed--) Emit(frame * NextChance());
    }

    private void Emit(float age)
    {
        if (Count >= MaxCount) return;
        if (Count == particles.Length) Array.Resize(ref particles, Math.Min(MaxCount, Math.Max(16, Count * 2)));
        var (place, way) = Pick();
        way *= StartSpeed.At(NextChance());
        if (LeavesBehind)
        {
            var matrix = Object.WorldMatrix;
            place = Vector3.Transform(place, matrix);
            way = Vector3.TransformNormal(way, matrix);
        }
        particles[Count++] = new Particle
        {
            Position = place + way * age,
            Velocity = way,
            Age = age,
            Life = Life.At(NextChance()),
            Size = StartSize.At(NextChance()),
            Colour = StartColour,
            Angle = StartAngle.At(NextChance()),
            Spin = Spin.At(NextChance()),
            Chance = NextChance(),
        };
    }

    /// <summary>A place on the emitter's shape and the direction in which a particle leaves it.</summary>
    private (Vector3 Place, Vector3 Way) Pick()
    {
        var (sin, cos) = MathF.SinCos(NextChance() * MathF.Tau);
        switch (Shape)
        {
            case ParticleShape.Cone:
                float part = MathF.Sqrt(NextChance());
                var (lean, rise) = MathF.SinCos(float.DegreesToRadians(Spread) * part);
                return (new Vector3(cos, 0, sin) * (Radius * part), new Vector3(cos * lean, rise, sin * lean));
            case ParticleShape.Ring:
                return (new Vector3(cos, 0, sin) * Radius, new Vector3(cos, 0, sin));
            case ParticleShape.Box:
                var corner = new Vector3(NextChance() - 0.5f, NextChance() - 0.5f, NextChance() - 0.5f);
                return (corner * Extent, Vector3.UnitY);
            default:
                float height = NextChance() * 2 - 1, width = MathF.Sqrt(1 - height * height);
                var way = new Vector3(cos * width, height, sin * width);
                return (Shape == ParticleShape.Point ? Vector3.Zero : way * (Radius * MathF.Cbrt(NextChance())), way);
        }
    }

    /// <summary>Down in the coordinates in which the particles fly.</summary>
    private Vector3 Down =>
        LeavesBehind || Gravity == 0 ? -Vector3.UnitY : Vector3.Transform(-Vector3.UnitY, Quaternion.Inverse(Object.Rotation));

    /// <summary>From 0 up to 1. Own chance, seeded once: how many sparks fly must not change what the game draws next.</summary>
    private float NextChance()
    {
        chance ^= chance << 13;
        chance ^= chance >> 17;
        chance ^= chance << 5;
        return (chance >> 8) * (1f / 0x1000000);
    }
}

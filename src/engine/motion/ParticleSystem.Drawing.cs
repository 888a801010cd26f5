namespace Quorel.Engine;

public sealed partial class ParticleSystem
{
    public Sprite? Sprite;

    /// <summary>Columns and rows of pictures on the sprite, read like a page.</summary>
    public int Columns = 1, Rows = 1;

    /// <summary>Each particle keeps one picture that chance picks, instead of showing all of them one after the other.</summary>
    public bool KeepsPicture;

    public ParticleFacing Facing;

    /// <summary>With <see cref="ParticleFacing.Flight"/>: seconds of flight by which a particle is lengthened.</summary>
    public float Stretch = 0.05f;

    /// <summary>Add the light of the particles to what is behind them: for sparks and glow.</summary>
    public bool IsGlowing;

    /// <summary>Draw this instead of flat pictures, tumbling by the particle's angle.</summary>
    public Mesh? Mesh;

    /// <summary>The picture of the quads; none stands for a soft white dot.</summary>
    public Texture? Texture => Sprite?.Texture;

    public override Bounds Bounds
    {
        get
        {
            if (Count == 0) return Bounds.None;
            Vector3 min = particles[0].Position, max = min;
            float largest = 0;
            foreach (ref readonly var particle in particles.AsSpan(0, Count))
            {
                min = Vector3.Min(min, particle.Position);
                max = Vector3.Max(max, particle.Position);
                largest = Math.Max(largest, particle.Size + particle.Velocity.Length() * Stretch);
            }
            if (SizeOverLife is not null) largest *= Math.Max(1, SizeOverLife.Highest);
            var places = new Bounds(min, max);
            if (!LeavesBehind) places = places.Transform(Object.WorldMatrix);
            return new(places.Min - new Vector3(largest), places.Max + new Vector3(largest));
        }
    }

    /// <summary>
    /// Writes four corners for each living particle: lower left, lower right, upper right, upper left as the camera sees
    /// them. Takes what fits and returns the number of corners written. Nothing is written for a system with a mesh.
    /// </summary>
    /// <param name="right">The camera's right in the world, of length 1.</param>
    /// <param name="up">The camera's up in the world, of length 1.</param>
    public int WriteQuads(Span<ParticleVertex> corners, Vector3 right, Vector3 up)
    {
        if (Mesh is not null) return 0;
        int written = 0;
        var matrix = LeavesBehind ? Matrix4x4.Identity : Object.WorldMatrix;
        var picture = new PictureCells(Sprite, Columns, Rows);
        if (Facing == ParticleFacing.Ground) (right, up) = (Object.Right, Object.Forward);
        var view = Vector3.Cross(right, up);
        foreach (ref readonly var particle in particles.AsSpan(0, Count))
        {
            if (written + 4 > corners.Length) break;
            float age = particle.Age / particle.Life;
            float half = particle.Size * (SizeOverLife?.At(age) ?? 1) / 2;
            Vector3 across, along;
            if (Facing == ParticleFacing.Flight)
            {
                var flight = Vector3.TransformNormal(particle.Velocity, matrix);
                flight -= view * Vector3.Dot(flight, view);
                var way = Maths.Normalize(flight);
                if (way == Vector3.Zero) way = up;
                across = Vector3.Cross(way, view) * half;
                along = way * half + flight * (Stretch / 2);
            }
            else
            {
                var (sin, cos) = MathF.SinCos(float.DegreesToRadians(particle.Angle));
                across = (right * cos + up * sin) * half;
                along = (up * cos - right * sin) * half;
            }
            var middle = Vector3.Transform(particle.Position, matrix);
            var colour = ColourOverLife is null ? particle.Colour : particle.Colour * ColourOverLife.At(age);
            var (low, high) = picture.At(KeepsPicture ? particle.Chance : age);
            var four = corners.Slice(written, 4);
            four[0].Position = middle - across - along;
            four[1].Position = middle + across - along;
            four[2].Position = middle + across + along;
            four[3].Position = middle - across + along;
            four[0].UV = low;
            four[1].UV = new(high.X, low.Y);
            four[2].UV = high;
            four[3].UV = new(low.X, high.Y);
            four[0].Colour = four[1].Colour = four[2].Colour = four[3].Colour = colour.ToBytes();
            written += 4;
        }
        return written;
    }

    /// <summary>
    /// Writes place and colour of each copy of <see cref="Mesh"/>. Takes what fits and returns the number of copies.
    /// </summary>
    public int WriteMeshes(Span<Matrix4x4> places, Span<uint> colours)
    {
        if (Mesh is null) return 0;
        int count = Math.Min(Count, Math.Min(places.Length, colours.Length));
        var matrix = LeavesBehind ? Matrix4x4.Identity : Object.WorldMatrix;
        for (int i = 0; i < count; i++)
        {
            ref readonly var particle = ref particles[i];
            float age = particle.Age / particle.Life;
            places[i] = Matrix4x4.CreateScale(particle.Size * (SizeOverLife?.At(age) ?? 1))
                * Matrix4x4.CreateFromQuaternion(Angles.ToRotation(new Vector3(1, 0.7f, 0.4f) * particle.Angle));
            places[i].Translation = Vector3.Transform(particle.Position, matrix);
            colours[i] = (ColourOverLife is null ? particle.Colour : particle.Colour * ColourOverLife.At(age)).ToBytes();
        }
        return count;
    }

    /// <summary>Finds the part of the texture that a particle shows.</summary>
    private readonly ref struct PictureCells
    {
        private readonly Vector2 corner, cell;
        private readonly int columns, count;

        public PictureCells(Sprite? sprite, int columns, int rows)
        {
            this.columns = Math.Max(1, columns);
            count = this.columns * Math.Max(1, rows);
            if (sprite is null)
            {
                corner = Vector2.UnitY;
                cell = new(1f / this.columns, (float)this.columns / count);
                return;
            }
            var texture = new Vector2(sprite.Texture.Width, sprite.Texture.Height);
            corner = new Vector2(sprite.X, texture.Y - sprite.Y) / texture;
            cell = new Vector2((float)sprite.Width / this.columns, (float)sprite.Height * this.columns / count) / texture;
        }

        /// <summary>Lower left and upper right of the picture at a part of the way from the first to the last.</summary>
        public (Vector2 Low, Vector2 High) At(float part)
        {
            int number = Math.Min((int)(part * count), count - 1);
            var low = new Vector2(corner.X + number % columns * cell.X, corner.Y - (number / columns + 1) * cell.Y);
            return (low, low + cell);
        }
    }
}

namespace Engine;

public sealed partial class ParticleSystem
{
    void Advance(float delta)
    {
        var kept = 0;
        var slowed = MathF.Max(0, 1 - Drag * delta);
        for (var i = 0; i < Count; i++)
        {
            ref var particle = ref _particles[i];
            particle.Age += delta;
            if (particle.Age >= particle.Life)
                continue;
            particle.Velocity = (particle.Velocity + Force * delta) * slowed;
            particle.Position += particle.Velocity * delta;
            particle.Angles.Z += particle.Spin * delta;
            _particles[kept++] = particle;
        }
        Count = kept;
        if (!IsPlaying)
            return;
        _time += delta;
        _owed += Rate.Next() * delta;
        Emit((int)_owed);
        _owed -= (int)_owed;
        if (_time < Duration)
            return;
        if (Loops)
        {
            _time = 0;
            Emit(Burst);
        }
        else
            IsPlaying = false;
    }

    void Emit(int count)
    {
        count = Math.Min(count, Most - Count);
        if (count <= 0)
            return;
        if (Count + count > _particles.Length)
            Array.Resize(ref _particles, Math.Min(Most, Math.Max(16, (Count + count) * 2)));
        for (var i = 0; i < count; i++)
            _particles[Count++] = Next();
    }

    Particle Next()
    {
        var aside = Angle * MathF.PI / 180 * MathF.Sqrt(GameRandom.Value);
        var around = GameRandom.Value * MathF.Tau;
        var direction = new Vector3(MathF.Sin(aside) * MathF.Cos(around), MathF.Sin(aside) * MathF.Sin(around), MathF.Cos(aside));
        var place = new Vector3(GameRandom.Range(-1f, 1), GameRandom.Range(-1f, 1), GameRandom.Range(-1f, 1)).Normalised() * Radius * MathF.Cbrt(GameRandom.Value);
        if (!MovesWithObject)
            (place, direction) = (Transform.ToWorld(place), Vector3.Transform(direction, Transform.Rotation));
        if (Source.Exists() && Source.Mesh is { VertexCount: > 0 } mesh)
        {
            var corner = Source.Transform.ToWorld(mesh.Vertices[GameRandom.Range(0, mesh.VertexCount)].Position);
            place = MovesWithObject ? Transform.ToLocal(corner) : corner;
        }
        return new()
        {
            Position = place, Velocity = direction * StartSpeed.Next(), Angles = new(0, 0, StartRoll.Next()),
            Spin = Spin.Next(), Size = StartSize.Next(), Life = MathF.Max(0.001f, Life.Next()),
        };
    }

    internal override void Draw(Seen seen)
    {
        if (Count == 0 || SharedMaterial is not { Kind: { } shader } material || Opacity <= 0)
            return;
        ref readonly var world = ref Transform.WorldReference;
        var middle = Vector3.Zero;
        foreach (ref readonly var particle in Particles)
            middle += particle.Position;
        middle /= Count;
        var reach = 0f;
        foreach (ref readonly var particle in Particles)
            reach = MathF.Max(reach, Vector3.Distance(particle.Position, middle) + particle.Size);
        if (MovesWithObject)
            middle = Vector3.Transform(middle, world);
        var distance = Vector3.Distance(middle, seen.Eye);
        if (!seen.Picture.Touches(middle, reach) || DrawDistance > 0 && distance > DrawDistance * seen.Quality.Detail)
            return;

        Saw();
        var records = seen.View.Queue.Add(Shapes.Quad, material, shader, distance, count: Count);
        DrawRecord usual = default;
        Paint(material, ref usual);
        var facing = seen.Camera.Transform.Rotation;
        for (var i = 0; i < records.Length; i++)
        {
            ref readonly var particle = ref _particles[i];
            var age = particle.Age / particle.Life;
            var turn = FacesCamera ? facing * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, particle.Angles.Z * MathF.PI / 180) : Angles.ToRotation(particle.Angles);
            var size = particle.Size * float.Lerp(1, EndSize, age);
            var place = Matrix4x4.CreateScale(size) * Matrix4x4.CreateFromQuaternion(turn);
            place.Translation = MovesWithObject ? Vector3.Transform(particle.Position, world) : particle.Position;
            records[i] = usual;
            records[i].Color *= ColorAt(age);
            records[i].Place(place);
        }
    }

    Vector4 ColorAt(float age)
    {
        if (Colors.Length < 2)
            return Colors.Length == 0 ? Vector4.One : Colors[0];
        var at = age * (Colors.Length - 1);
        var first = Math.Min((int)at, Colors.Length - 2);
        return Vector4.Lerp(Colors[first], Colors[first + 1], at - first);
    }
}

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
            if (FacesCamera)
                particle.Angles.Z += particle.Spin * delta;
            else
                particle.Angles.Y += particle.Spin * delta;
            _particles[kept++] = particle;
        }
        Count = kept;
        if (!IsPlaying)
            return;
        _time += delta;
        if (_time < 0)
            return;
        // The first particles are only created now, because the code that enabled the system may have moved its object in the meantime.
        if (!_hasBegun)
            Emit(Burst);
        _hasBegun = true;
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
        // Spreads the directions evenly over the part of a sphere within the angle.
        var aside = MathF.Acos(float.Lerp(1, MathF.Cos(Angle * MathF.PI / 180), GameRandom.Value));
        var around = GameRandom.Value * MathF.Tau;
        var direction = new Vector3(MathF.Sin(aside) * MathF.Cos(around), MathF.Sin(aside) * MathF.Sin(around), MathF.Cos(aside));
        var place = new Vector3(GameRandom.Range(-1f, 1), GameRandom.Range(-1f, 1), GameRandom.Range(-1f, 1)).Normalised() * Radius * MathF.Cbrt(GameRandom.Value);
        if (StartsOnRim)
        {
            var (sin, cos) = MathF.SinCos(GameRandom.Value * MathF.Tau);
            place = new(sin * Radius, 0, cos * Radius);
        }
        if (!MovesWithObject)
        {
            place = Transform.ToWorld(place);
            direction = Vector3.Transform(direction, Transform.Rotation);
        }
        if (Source.Exists() && Source.Mesh is { Outline: { Length: > 0 } outline })
        {
            var corner = Source.Transform.ToWorld(outline[GameRandom.Range(0, outline.Length)]);
            place = MovesWithObject ? Transform.ToLocal(corner) : corner;
        }
        return new()
        {
            Position = place, Velocity = direction * StartSpeed.Next(), Angles = FacesCamera ? new(0, 0, StartRoll.Next()) : new(0, StartRoll.Next(), 0),
            Spin = Spin.Next(), Size = StartSize.Next(), Life = MathF.Max(0.001f, Life.Next()),
        };
    }

    internal override void Draw(Seen seen)
    {
        if (Count == 0 || SharedMaterial is not { Kind: { } shader } material || Opacity <= 0)
            return;
        ref readonly var world = ref Transform.WorldReference;
        var mesh = Mesh.Exists() ? Mesh : Shapes.Quad;
        var scale = MovesWithObject ? new Vector3(world.M11, world.M12, world.M13).Length() : 1;
        var middle = Vector3.Zero;
        foreach (ref readonly var particle in Particles)
            middle += particle.Position;
        middle /= Count;
        var reach = 0f;
        var wide = (mesh.Center.Length() + mesh.Radius) * MathF.Max(1, MathF.Max(EndSize, Stretch));
        foreach (ref readonly var particle in Particles)
            reach = MathF.Max(reach, Vector3.Distance(particle.Position, middle) + particle.Size * wide);
        reach *= scale;
        if (MovesWithObject)
            middle = Vector3.Transform(middle, world);
        var distance = Vector3.Distance(middle, seen.Eye);
        if (!seen.Picture.Touches(middle, reach) || DrawDistance > 0 && distance > DrawDistance * seen.Quality.Detail)
            return;

        Saw();
        if (FollowsGround && !FacesCamera)
        {
            DrawOnGround(seen, material, shader, distance, scale);
            return;
        }
        var (level, first, indices) = mesh.LevelAt(distance);
        var records = seen.View.Queue.Add(mesh, material, shader, distance, 1, level, first, indices, Count);
        DrawRecord usual = default;
        Paint(material, ref usual);
        var facing = seen.Camera.Transform.Rotation;
        var own = MovesWithObject ? Transform.Rotation : Quaternion.Identity;
        for (var i = 0; i < records.Length; i++)
        {
            ref readonly var particle = ref _particles[i];
            var age = particle.Age / particle.Life;
            var size = particle.Size * float.Lerp(1, EndSize, Growth.At(age)) * scale;
            var at = MovesWithObject ? Vector3.Transform(particle.Position, world) : particle.Position;
            if (Nearer > 0)
                at += (seen.Eye - at).Normalised() * Nearer;
            var place = Matrix4x4.CreateScale(size);
            if (Stretch > 0)
                Lay(ref place, MovesWithObject ? Vector3.TransformNormal(particle.Velocity, world) : particle.Velocity, seen.Eye - at, size);
            else
                place *= Matrix4x4.CreateFromQuaternion(FacesCamera
                    ? facing * Quaternion.CreateFromAxisAngle(Vector3.UnitZ, particle.Angles.Z * MathF.PI / 180)
                    : own * Angles.ToRotation(particle.Angles));
            place.Translation = at;
            records[i] = usual;
            records[i].Color *= ColorAt(age);
            records[i].Place(place);
        }
    }

    /// <summary>Turns a particle's square so that it points in its flight direction and shows its broad side to the camera.</summary>
    void Lay(ref Matrix4x4 place, Vector3 way, Vector3 toEye, float size)
    {
        var along = way.Normalised();
        var side = Vector3.Cross(toEye, along).Normalised();
        var face = Vector3.Cross(side, along);
        along = along * size * Stretch;
        side = side * size;
        face = face * size;
        place = new(side.X, side.Y, side.Z, 0, along.X, along.Y, along.Z, 0, face.X, face.Y, face.Z, 0, 0, 0, 0, 1);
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

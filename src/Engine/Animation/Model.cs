using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A body as the content tool builds it: bones, the meshes bound to them, and motions.</summary>
public sealed class Model : EngineObject
{
    const uint Mark = 0x324C444D;

    public Model(string name) => Name = name;

    /// <summary>None for what does not move.</summary>
    public Skeleton? Skeleton { get; init; }

    /// <summary>The parts, the body first; each becomes an object with its own renderer.</summary>
    public Mesh[] Meshes { get; init; } = [];

    /// <summary>What it brings along; people learn theirs from elsewhere.</summary>
    public MotionClip[] Motions { get; init; } = [];

    /// <summary>How a thing is drawn that belongs to a place; empty for bodies.</summary>
    public string Shader { get; init; } = "";

    public ModelPlace[] Places { get; init; } = [];
    public MapLamp[] Lamps { get; init; } = [];

    /// <summary>Builds objects for it: bones, renderers with the material, an animator when there are motions, places and lamps.</summary>
    public SceneObject Create(Material material, SceneObject? parent = null)
    {
        // Nothing wakes before the whole model stands.
        var root = new SceneObject(Name, parent, isActive: false);
        if (Shader.Length > 0)
            material = new(Shader);
        if (Skeleton is not null)
            AddBones(root, Skeleton);
        foreach (var mesh in Meshes)
        {
            // Those who look for the body ask the hips for it.
            var holder = mesh == Meshes[0] && root.FindDeep("Hips") is { } hips ? hips : new SceneObject(mesh.Name, root);
            holder.Add(new MeshRenderer { Mesh = mesh, SharedMaterial = material });
        }
        if (Motions.Length > 0)
        {
            var animator = root.Add<Animator>();
            foreach (var motion in Motions)
                animator.Add(motion);
        }
        foreach (var place in Places)
            place.AddTo(root);
        foreach (var lamp in Lamps)
            lamp.AddTo(root);
        root.Active = true;
        return root;
    }

    /// <summary>Stores it for <see cref="Read"/>.</summary>
    public void Write(BinaryWriter to)
    {
        to.Write(Mark);
        to.Write(Name);
        to.Write(Skeleton is not null);
        Skeleton?.Write(to);
        to.Write((ushort)Meshes.Length);
        foreach (var mesh in Meshes)
            MeshFile.Write(to, mesh);
        to.Write((ushort)Motions.Length);
        foreach (var motion in Motions)
            motion.Write(to);
        to.Write(Shader);
        to.Write((ushort)Places.Length);
        foreach (var place in Places)
        {
            to.Write(place.Tag);
            foreach (var value in (ReadOnlySpan<float>)[place.Position.X, place.Position.Y, place.Position.Z, place.Yaw, place.Size.X, place.Size.Y, place.Size.Z])
                to.Write(value);
        }
        to.Write(Lamps.Length);
        to.Write(MemoryMarshal.AsBytes(Lamps.AsSpan()));
    }

    /// <summary>Reads what the content tool has built; refuses other versions.</summary>
    public static Model Read(BinaryReader from)
    {
        if (from.ReadUInt32() != Mark)
            throw new InvalidDataException("This is no model, or one of another version. Building the content again mends it.");
        var name = from.ReadString();
        var skeleton = from.ReadBoolean() ? Skeleton.Read(from) : null;
        var meshes = new Mesh[from.ReadUInt16()];
        for (var i = 0; i < meshes.Length; i++)
            meshes[i] = MeshFile.Read(from, skeleton);
        var motions = new MotionClip[from.ReadUInt16()];
        for (var i = 0; i < motions.Length; i++)
            motions[i] = MotionClip.Read(from);
        var shader = from.ReadString();
        var places = new ModelPlace[from.ReadUInt16()];
        for (var i = 0; i < places.Length; i++)
            places[i] = new(from.ReadString(), ReadVector(), from.ReadSingle(), ReadVector());
        return new(name) { Skeleton = skeleton, Meshes = meshes, Motions = motions, Shader = shader, Places = places, Lamps = MeshFile.ReadBlock<MapLamp>(from, name) };

        Vector3 ReadVector() => new(from.ReadSingle(), from.ReadSingle(), from.ReadSingle());
    }

    static void AddBones(SceneObject root, Skeleton skeleton)
    {
        root.Add(new Rig { Skeleton = skeleton });
        var bones = skeleton.Bones;
        var objects = new SceneObject[bones.Length];
        for (var i = 0; i < objects.Length; i++)
        {
            // The master bone only tells the way that a motion goes. Its children hang beside it, or the body would go twice.
            var parent = bones[i].Parent;
            while (parent >= 0 && bones[parent].Name == Skeleton.Master)
                parent = bones[parent].Parent;
            objects[i] = new(bones[i].Name, parent < 0 ? root : objects[parent]);
            objects[i].Transform.LocalPosition = bones[i].Position - (parent < 0 ? Vector3.Zero : bones[parent].Position);
        }
    }
}

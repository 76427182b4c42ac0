using System.Runtime.InteropServices;

namespace Engine;

/// <summary>A 3D model as the content tool builds it: bones, the meshes bound to them, and animations.</summary>
public sealed class Model : EngineObject
{
    const uint Mark = 0x324C444D;

    public Model(string name) => Name = name;

    /// <summary>The bones; null for models that do not move.</summary>
    public Skeleton? Skeleton { get; init; }

    /// <summary>Meshes of the model, the body first. Each mesh becomes an object with its own renderer.</summary>
    public Mesh[] Meshes { get; init; } = [];

    /// <summary>
    /// Animations that belong to this model alone. Models of people have none, because their animations are stored in separate files.
    /// </summary>
    public MotionClip[] Motions { get; init; } = [];

    /// <summary>
    /// Name of the shader for models that belong to a map; empty for characters and monsters, which are drawn with the caller's material.
    /// </summary>
    public string Shader { get; init; } = "";

    public ModelPlace[] Places { get; init; } = [];
    public MapLamp[] Lamps { get; init; } = [];

    /// <summary>
    /// Creates the objects of the model: bones, renderers with the given material, an animator if there are animations, marked positions,
    /// and lamps.
    /// </summary>
    public SceneObject Create(Material material, SceneObject? parent = null)
    {
        // Keeps the objects inactive until the whole model is built, so that no component starts on an incomplete model.
        var root = new SceneObject(Name, parent, isActive: false);
        if (Shader.Length > 0)
            material = new(Shader);
        if (Skeleton is not null)
            AddBones(root, Skeleton);
        foreach (var mesh in Meshes)
        {
            // Puts the body's renderer on the hips, where other code looks for it.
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

    /// <summary>Writes the model in the format that <see cref="Read"/> expects.</summary>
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

    /// <summary>Reads a model that the content tool has built; throws for other versions of the format.</summary>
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
            // The "master" bone only records how far an animation travels. Its children are attached to the bone above it, or the body
            // would travel twice.
            var parent = bones[i].Parent;
            while (parent >= 0 && bones[parent].Name == Skeleton.Master)
                parent = bones[parent].Parent;
            objects[i] = new(bones[i].Name, parent < 0 ? root : objects[parent]);
            objects[i].Transform.LocalPosition = bones[i].Position - (parent < 0 ? Vector3.Zero : bones[parent].Position);
        }
    }
}

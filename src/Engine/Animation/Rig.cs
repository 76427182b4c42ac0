namespace Engine;

/// <summary>Bones of one model: the objects below this one, found by name. Meshes below this object deform with the bones.</summary>
public sealed class Rig : Component
{
    [Bound] public Skeleton Skeleton = new();

    Transform?[] _bones = [];
    int _view, _firstUnit;

    /// <summary>Finds the first object with this name, starting with this object itself.</summary>
    public Transform? Find(string name) => Object.Name == name ? Transform : Object.FindDeep(name)?.Transform;

    /// <summary>
    /// Writes the matrices of the bones into a view, once for all meshes that follow them. Returns the index of the first matrix; -1 if the
    /// mesh is bound to other bones.
    /// </summary>
    internal int Write(DrawView view, Skeleton skeleton)
    {
        if (skeleton != Skeleton)
            return -1;
        if (_view == view.Number)
            return _firstUnit;
        if (_bones.Length != skeleton.Bones.Length)
            Bind();

        var bones = skeleton.Bones;
        _view = view.Number;
        _firstUnit = view.Reserve(bones.Length * 3);
        var rows = view.Data.AsSpan(_firstUnit, bones.Length * 3);
        for (var i = 0; i < bones.Length; i++)
        {
            // Bones have no rotation at rest, so the rest pose can be removed with a single subtraction.
            ref readonly var world = ref (_bones[i] ?? Transform).WorldReference;
            var rest = bones[i].Position;
            var x = new Vector3(world.M11, world.M21, world.M31);
            var y = new Vector3(world.M12, world.M22, world.M32);
            var z = new Vector3(world.M13, world.M23, world.M33);
            rows[i * 3] = new(x, world.M41 - Vector3.Dot(x, rest));
            rows[i * 3 + 1] = new(y, world.M42 - Vector3.Dot(y, rest));
            rows[i * 3 + 2] = new(z, world.M43 - Vector3.Dot(z, rest));
        }
        return _firstUnit;
    }

    void Bind()
    {
        _bones = new Transform?[Skeleton.Bones.Length];
        for (var i = 0; i < _bones.Length; i++)
            _bones[i] = Skeleton.Bones[i].Name == Engine.Skeleton.Master ? null : Find(Skeleton.Bones[i].Name);
    }
}

/// <summary>Turns an object towards a camera, in one of several modes.</summary>
[EffectPart]
public sealed class CustomBillBoardObject : Component
{
    public enum BillBoardType { Parallel, ParallelSyncUp, ParallelX, ParallelY, LookAt, LookAtSyncUp, LookAtAxisX, LookAtAxisY }

    /// <summary>Rotation that swaps the forward axis and the up axis.</summary>
    public static readonly Quaternion LOOK_AT_SYNC_UP_BASE =
        Angles.Between(Vector3.UnitZ, Vector3.UnitY) * Angles.ToRotation(new(-180, 0, 0)) * Angles.ToRotation(new(0, 180, 0));

    [Bound] public SceneObject? m_billBoardObject, m_targetCameraObject;
    [Bound] public BillBoardType m_billBoardType = BillBoardType.ParallelSyncUp;

    public static void BillBoardRotation(SceneObject thing, SceneObject camera, BillBoardType type)
    {
        var at = thing.Transform;
        var eye = camera.Transform;
        var o = at.Position;
        var c = eye.Position;
        var f = eye.Forward;
        if (type == BillBoardType.LookAtSyncUp)
        {
            at.Rotation = Angles.Look(eye.Up, (c - o).Normalised()) * LOOK_AT_SYNC_UP_BASE;
            return;
        }
        Vector3? target = type switch
        {
            BillBoardType.Parallel or BillBoardType.ParallelSyncUp => o - f,
            BillBoardType.ParallelX => o - f with { X = 0 },
            BillBoardType.ParallelY => o - f with { Y = 0 },
            BillBoardType.LookAt => c,
            BillBoardType.LookAtAxisX => c with { X = o.X },
            BillBoardType.LookAtAxisY => c with { Y = o.Y },
            _ => null,
        };
        if (target is { } point)
            at.LookAt(point, type == BillBoardType.ParallelSyncUp ? eye.Up : at.Up);
    }

    protected override void OnStart()
    {
        m_billBoardObject ??= Object;
        m_targetCameraObject ??= Camera.Main?.Object;
    }

    protected override void OnUpdate()
    {
        if (m_billBoardObject.Exists() && m_targetCameraObject.Exists())
            BillBoardRotation(m_billBoardObject, m_targetCameraObject, m_billBoardType);
    }
}

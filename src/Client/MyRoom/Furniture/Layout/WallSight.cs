namespace GuildRoomEdit;

/// <summary>Hides what hangs on a wall when the camera looks at that wall from behind. The wall itself is not seen from there either.</summary>
public sealed class WallSight : Component
{
    bool isSeen = true;

    protected override void OnLateUpdate()
    {
        if (Camera.Main is not { } camera || isSeen == Vector3.Dot(camera.Transform.Position - Transform.Position, Transform.Forward) > 0)
            return;
        isSeen = !isSeen;
        foreach (var part in Object.GetAllBelow<MeshRenderer>())
            part.Enabled = isSeen;
    }
}

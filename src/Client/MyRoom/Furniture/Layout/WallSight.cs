namespace GuildRoomEdit;

/// <summary>Hides the furniture on a wall while the camera is behind that wall. The wall itself is invisible from there, too.</summary>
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

namespace GELM.Preview;

public partial class PreviewSpace
{
    /// <summary>How a stage is seen and how far the player may turn, move and zoom it. Windows store one with each viewer.</summary>
    [Bound]
    public sealed class PreviewSetting
    {
        [Bound] public bool enableLight = true, enableZoom = true, enableMove = true, enableRotate = true, orthographic = true;

        [Bound] public Vector3 defaultCameraPos = new(0, 1, -5);
        [Bound] public Vector3 defaultCameraAngle;
        [Bound] public Vector3 defaultModelAngle = new(0, 180, 0);

        // Half the height that is seen, or the angle of sight of a perspective camera.
        [Bound] public float defaultZoomValue = 1.5f;

        [Bound] public float cameraZoomInMax = 0.43f, cameraZoomOutMax = 2.8f;
        [Bound] public float cameraMoveUpMax = 1, cameraMoveDownMax = -1;

        public PreviewSetting Clone() => (PreviewSetting)MemberwiseClone();
    }
}

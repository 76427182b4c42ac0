using System.Collections;

/// <summary>Orientation of the game on devices that can be rotated. On a desktop computer it does nothing.</summary>
public static class ScreenRotationSetting
{
    public static IEnumerator ApplyRotation()
    {
        yield break;
    }
}

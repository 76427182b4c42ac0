using System.Collections;

/// <summary>How a device that can be turned shows the game. A desktop has nothing to turn.</summary>
public static class ScreenRotationSetting
{
    public static IEnumerator ApplyRotation()
    {
        yield break;
    }
}

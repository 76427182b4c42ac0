using System.Collections;

/// <summary>Fetches the pictures of tips. There are none yet.</summary>
public sealed class TipsImageManager
{
    public static IEnumerator LoadImage(Action<Texture?> dst, string resource_path)
    {
        dst(null);
        yield break;
    }
}

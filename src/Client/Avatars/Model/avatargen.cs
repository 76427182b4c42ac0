using System.Collections;

/// <summary>Makes models out of looks.</summary>
public static partial class avatargen
{
    /// <summary>The sex of a look that shows nobody.</summary>
    public const int EmptyAvatarSexNo = -1;

    public static void Init()
    {
    }

    /// <summary>Ends when the models that stand in for unfinished ones are there.</summary>
    public static IEnumerator PrepareLODObjectTask()
    {
        yield break;
    }
}

// How an item looks when it is worn.
public partial class ItemElement
{
    bool? _isPrev;

    /// <summary>Whether there is something to look at before one buys it.</summary>
    public bool isPrev => _isPrev ??= CanBeShown();

    /// <summary>Whether the look opens by itself.</summary>
    public bool isDefaultPreview => isAvatar || isPet || isEmotion || isMountKeyItem;

    /// <summary>The model for a sex: 0 man, 1 woman.</summary>
    public string GetModelPath(int sex)
    {
        var own = sex switch { 0 => modelPathMan, 1 => modelPathWoman, _ => "" };
        var isForBoth = isArmor && isHead && isHairDisp == 1 && modelPath.Length > 0;
        return isForBoth || own.Length == 0 ? modelPath : own;
    }

    public bool FindPath(string path) => path == modelPath || path == modelPathMan || path == modelPathWoman;

    bool CanBeShown()
    {
        if (isAvatar && GetModelPath(0).Length == 0 && GetModelPath(1).Length == 0)
            return false;
        if (isPet && tables.petsData.Find(generalValue1) is not { isAvatar: true, model_path.Length: > 0 })
            return isAvatar;
        return isDefaultPreview;
    }
}

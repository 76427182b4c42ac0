// Appearance of an item when a character wears it.
public partial class ItemElement
{
    bool? _isPrev;

    /// <summary>Whether players can see a preview of the item before they buy it.</summary>
    public bool isPrev => _isPrev ??= CanBeShown();

    /// <summary>Whether the preview opens automatically.</summary>
    public bool isDefaultPreview => isAvatar || isPet || isEmotion || isMountKeyItem;

    /// <summary>Path of the model for a sex: 0 for men, 1 for women.</summary>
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

namespace Equip;

/// <summary>The rules for equipment that is brought past its last level.</summary>
public static class EquipLimitOverUtil
{
    /// <summary>How much of its level an item has gathered, in percent.</summary>
    public static int GetExpRatio(InventoryListResponsePacket.Bag item)
    {
        var (levels, now) = (GlobalResources.instance.itemLimitOverLevelData, SceneManager.serverTimeManager.SeverTime);
        var level = item.limitOverData.limitOverLevel;
        return level < levels.GetMaxLv(item, now) && levels.Find(level, now) is { } from && levels.Find(level + 1, now) is { } to && to.exp > from.exp
            ? (int)MathF.Floor((float)item.limitOverData.limitOverExp / (to.exp - from.exp) * 100)
            : 0;
    }
}

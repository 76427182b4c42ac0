using static StringTable.TableData;

// Remaining time of temporary elements and jewels.
public static partial class ItemDescription
{
    /// <summary>Reduces the remaining time by the length of a frame. The callback receives the updated description.</summary>
    public static void ItemTimeUpdate(ref ItemDescInfo info, ref float deltaTime, Action<string> descText)
    {
        deltaTime += (float)Clock.Delta;
        AttributeTimeUpdate(ref info, ref deltaTime, descText);
        JewelTimeUpdate(ref info, deltaTime, descText);
    }

    static void AttributeTimeUpdate(ref ItemDescInfo info, ref float deltaTime, Action<string> descText)
    {
        var total = (float)info.attRemainTime.TotalSeconds;
        // If there is no remaining time, the element is permanent. Some stones raise an element's level permanently.
        if (total <= 0)
            return;
        if (info.attribute == info.defaultAttribute || !CheckAttUpgrade(info.attribute))
        {
            // The time is over, so its line is removed from the description.
            descText(info.desc);
            info.attRemainTime = TimeSpan.Zero;
            return;
        }
        if (total < deltaTime)
        {
            info.attribute = info.defaultAttribute;
            info.attName = CommonUtilBase.GetElementTypeName(info.attribute);
            info.attLv = CommonUtilBase.GetElementLevel(info.attribute);
            deltaTime = total;
        }
        descText($"{info.desc}{Text(ItemDetailUI83)}{SetColorTag(ColorTag.red, $"{Text(ItemDetailUI71)} {TimeText(total - deltaTime)}")}\n");
    }

    static void JewelTimeUpdate(ref ItemDescInfo info, float deltaTime, Action<string> descText)
    {
        if (info.jewelRestTime <= TimeSpan.Zero)
            return;
        var rest = info.jewelRestTime.TotalSeconds - deltaTime;
        descText(rest > 0 ? $"{info.desc}{Text(ItemDetailUI71)}:{SetColorTag(ColorTag.red, TimeText(rest))}\n" : info.desc);
        if (rest <= 0)
            info.jewelRestTime = TimeSpan.Zero;
    }

    static string TimeText(double seconds) => TimeSpan.FromSeconds(seconds) is var time ? $"{time.Hours}:{time.Minutes:00}:{time.Seconds:00}" : "";
}

using static StringTable.TableData;

// What lasts for a while only.
public static partial class ItemDescription
{
    /// <summary>Counts down, frame by frame, and calls back with the text as it reads now.</summary>
    public static void ItemTimeUpdate(ref ItemDescInfo info, ref float deltaTime, Action<string> descText)
    {
        deltaTime += (float)Clock.Delta;
        AttributeTimeUpdate(ref info, ref deltaTime, descText);
        JewelTimeUpdate(ref info, deltaTime, descText);
    }

    static void AttributeTimeUpdate(ref ItemDescInfo info, ref float deltaTime, Action<string> descText)
    {
        var total = (float)info.attRemainTime.TotalSeconds;
        // Some stones give a higher level for good.
        if (total <= 0)
            return;
        if (info.attribute == info.defaultAttribute || !CheckAttUpgrade(info.attribute))
        {
            // The zero was seen for a frame.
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

/*
 * Defines the picture, layer, size and colour for the kinds of map icons. SetIconSetting looks a
 * kind up here when an icon gets a target or its kind changes, and moves the icon to the object of
 * its layer. GetLayer creates these objects on demand and sorts them by the values of LayerKind,
 * so moving a name in that enum changes which icons cover others.
 */
using static MiniMap.IconKind;
using static MiniMap.IconSizeKind;

public partial class MiniMap
{
    public enum IconKind
    {
        /// <summary>
        /// Marks an icon in the pool. ReleaseAt sets it, so that SetIconSetting sees a change even
        /// if the next target has the same kind as the last.
        /// </summary>
        NONE,
        ME,
        OPC,
        FRIEND,
        GUILD_MEMBER,
        PARTY,
        NPC,
        PORTAL,
        MOB,
        MOB_SECOND,
        MOB_BOSS,
        MOB_BOSS_SECOND,
        MOB_R,
        SUMMON,
        CORE,
        WVW_FLAG_RED,
        WVW_FLAG_GREEN,
        WVW_FLAG_BLUE,
        WVW_BOSS,
        WVW_BOSS_RED,
        WVW_BOSS_GREEN,
        WVW_BOSS_BLUE,
        FIELD_OBJECT,
    }

    /// <summary>Layers of icons in drawing order; later layers cover earlier ones.</summary>
    public enum LayerKind { PORTAL, FIELD_OBJECT, NPC, SUMMON, MOB, MOB_BOSS, OPC, PARTY_OPC, PLAYER }

    public enum IconSizeKind { NORMAL, BOSS_SECOND, BIG, CORE }

    public readonly record struct IconSetting(string iconName, LayerKind layer, IconSizeKind size, Color iconColor);

    /// <summary>
    /// NONE and ME have no entry, so SetIconSetting leaves an icon unchanged for them. CORE exists
    /// in both imported enums and therefore needs its type in front.
    /// </summary>
    static readonly Dictionary<IconKind, IconSetting> iconSettingDict = new()
    {
        [OPC] = new("mmap_icon3", LayerKind.OPC, NORMAL, Color.White),
        [FRIEND] = new("mmap_icon3", LayerKind.PARTY_OPC, NORMAL, new(1, 0.46f, 0.9f)),
        [GUILD_MEMBER] = new("mmap_icon3", LayerKind.PARTY_OPC, NORMAL, new(0.3f, 0.6f, 1)),
        [PARTY] = new("mmap_icon4", LayerKind.PARTY_OPC, NORMAL, Color.White),
        [NPC] = new("mmap_icon5", LayerKind.NPC, NORMAL, Color.White),
        [PORTAL] = new("mmap_portal", LayerKind.PORTAL, BIG, Color.White),
        [MOB] = new("mmap_icon2", LayerKind.MOB, NORMAL, Color.White),
        [MOB_SECOND] = new("mmap_icon3", LayerKind.MOB, NORMAL, new(1, 0.75f, 0.75f)),
        [MOB_BOSS] = new("mmap_boss", LayerKind.MOB_BOSS, BIG, Color.White),
        [MOB_BOSS_SECOND] = new("mmap_boss", LayerKind.MOB_BOSS, BOSS_SECOND, Color.White),
        [MOB_R] = new("mmap_rmob", LayerKind.MOB, IconSizeKind.CORE, Color.White),
        [SUMMON] = new("mmap_icon3", LayerKind.SUMMON, NORMAL, Color.White),
        [IconKind.CORE] = new("mmap_coremob", LayerKind.MOB, IconSizeKind.CORE, Color.White),
        [WVW_FLAG_RED] = new("wvw_flag_red", LayerKind.MOB_BOSS, BIG, Color.White),
        [WVW_FLAG_GREEN] = new("wvw_flag_green", LayerKind.MOB_BOSS, BIG, Color.White),
        [WVW_FLAG_BLUE] = new("wvw_flag_blue", LayerKind.MOB_BOSS, BIG, Color.White),
        [WVW_BOSS] = new("mmap_boss", LayerKind.MOB_BOSS, BIG, Color.White),
        [WVW_BOSS_RED] = new("wvwmap_boss_red", LayerKind.MOB_BOSS, BIG, Color.White),
        [WVW_BOSS_GREEN] = new("wvwmap_boss_green", LayerKind.MOB_BOSS, BIG, Color.White),
        [WVW_BOSS_BLUE] = new("wvwmap_boss_blue", LayerKind.MOB_BOSS, BIG, Color.White),
        [FIELD_OBJECT] = new("mmap_icon3", LayerKind.FIELD_OBJECT, BIG, Color.White),
    };

    /// <summary>
    /// Side length of a square icon, with 16 for NORMAL. The minimap shrinks NPC icons by
    /// SmallMark, so a BIG one measures 40 * 0.65 = 26 there.
    /// </summary>
    static Vector2 SizeOf(IconSizeKind size) => new(size switch { BOSS_SECOND => 22, BIG => 40, IconSizeKind.CORE => 27, _ => 16 });
}

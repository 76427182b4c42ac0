public static partial class GameConstants
{
    public static readonly Color32 BasicBarColor_Default = new(255, 255, 255, 255);
    public static readonly Color32 BasicBarColor_Selected = new(84, 255, 0, 255);
    public static readonly Color32 BasicBarColor_UnUsed = new(130, 130, 130, 255);
    public static readonly Color32 EMark_Color_Main = new(173, 44, 36, 255);
    public static readonly Color32 EMark_Color_Effect = new(0, 0, 0, 255);
    public static readonly Color32 EMark_Sub_Color_Main = new(135, 83, 0, 255);
    public static readonly Color32 EMark_Sub_Color_Effect = new(0, 0, 0, 255);
    public static readonly Color32 SMark_Color_Main = new(31, 92, 158, 255);
    public static readonly Color32 SMark_Color_Effect = new(0, 0, 255, 255);
}

// Texts that the game needs before any wordings are downloaded. The built-in wordings set each field by its name.
// Those of a feature stand beside it, in a part of this class of their own.
public static partial class StringTable
{
    public static string
        OkUI1 = "", YesNoUI1 = "", YesNoUI2 = "", CloseUI1 = "";

    public static string
        SystemUI1 = "", SystemUI2 = "", SystemUI3 = "", SystemUI4 = "", SystemUI5 = "", SystemUI6 = "",
        SystemUI7 = "", SystemUI8 = "", SystemUI9 = "", SystemUI10 = "", SystemUI11 = "",
        SystemUI12 = "", SystemUI13 = "", SystemUI14 = "", SystemUI15 = "", SystemUI16 = "",
        SystemUI17 = "", SystemUI18 = "", SystemUI19 = "", SystemUI20 = "", SystemUI22 = "",
        SystemUI23 = "", SystemUI24 = "", SystemUI25 = "", SystemUI31 = "", SystemUI32 = "",
        SystemUI33 = "", SystemUI34 = "", SystemUI35 = "", SystemUI37 = "", SystemUI38 = "",
        SystemUI39 = "", SystemUI42 = "", SystemUI43 = "", SystemUI44 = "", SystemUI45 = "",
        SystemUI46 = "", SystemUI47 = "", SystemUI48 = "", SystemUI51 = "", SystemUI52 = "",
        SystemUI53 = "", SystemUI54 = "", SystemUI55 = "", SystemUI56 = "", SystemUI57 = "",
        SystemUI58 = "", SystemUI59 = "", SystemUI60 = "", SystemUI61 = "", SystemUI63 = "",
        SystemUI64 = "", SystemUI65 = "";

    public static string
        ErrorUI1 = "", ErrorUI2 = "", ErrorUI3 = "", ErrorUI4 = "", ErrorUI5 = "", RetryUI1 = "",
        PauseUI1 = "";

    public static string
        LoginUI1 = "", LoginUI2 = "", LoginUI3 = "", LoginUI4 = "", LoginUI5 = "", LoginUI6 = "",
        LoginUI7 = "", LoginUI8 = "", LoginUI9 = "", LoginUI10 = "", LoginUI11 = "", LoginUI12 = "",
        LoginUI13 = "", LoginUI14 = "", LoginUI15 = "", LoginUI16 = "", LoginUI17 = "",
        LoginUI_Error = "";

    public static string
        WorldName_UI_1 = "", WorldName_UI_2 = "", WorldName_UI_3 = "", WorldName_JP_1 = "",
        WorldName_JP_2 = "", WorldName_EN_1 = "", WorldName_KR_1 = "", WorldName_TW_1 = "",
        WorldName_TH_1 = "", WorldName_FR_1 = "", WorldName_DE_1 = "", WorldName_PT_1 = "",
        WorldName_RU_1 = "", WorldName_ES_1 = "", WorldName_CN_1 = "", WorldName_XI_1 = "";
}

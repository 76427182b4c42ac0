// Texts that the game needs before the texts of the interface have been downloaded. Each field is set by its name when the built-in texts
// are read. Features declare their own texts beside their code, in other parts of this class.
public static partial class StringTable
{
    /// <summary>Format for an amount with its unit, as in "500 EXP".</summary>
    public static string AmountAndName = "{0} {1}";

    /// <summary>
    /// Message that an action is not possible any more, although it was when the window opened. It is used where trying again does not
    /// help.
    /// </summary>
    public static string NotPossibleAnyMore = "";

    /// <summary>
    /// The name of a field is its link to the file: StringTableSetValue looks it up by reflection.
    /// After a renaming the code still compiles, but the entry of the old name then reaches only
    /// GetSystemString. A field must stay public, static, writable and of type string, because
    /// SetValue throws for a constant or a read-only field.
    /// </summary>
    public static string OkUI1 = "";
    public static string YesNoUI1 = "";
    public static string YesNoUI2 = "";
    public static string CloseUI1 = "";

    /// <summary>
    /// The field names also serve as keys in window templates. TextOfTemplate accepts such a key
    /// even before the texts are loaded and shows a space until then.
    /// </summary>
    public static string SystemUI1 = "";
    public static string SystemUI2 = "";
    public static string SystemUI3 = "";
    public static string SystemUI4 = "";
    public static string SystemUI5 = "";
    public static string SystemUI6 = "";
    public static string SystemUI7 = "";
    public static string SystemUI8 = "";
    public static string SystemUI9 = "";
    public static string SystemUI10 = "";
    public static string SystemUI11 = "";
    public static string SystemUI12 = "";
    public static string SystemUI13 = "";
    public static string SystemUI14 = "";
    public static string SystemUI15 = "";
    public static string SystemUI16 = "";
    public static string SystemUI17 = "";
    public static string SystemUI18 = "";
    public static string SystemUI19 = "";
    public static string SystemUI20 = "";
    /// <summary>
    /// The numbers may have gaps, because the loader compares whole names and never counts. An
    /// entry without a field is still kept in the dictionary for GetSystemString.
    /// </summary>
    public static string SystemUI22 = "";
    public static string SystemUI23 = "";
    public static string SystemUI24 = "";
    public static string SystemUI25 = "";
    public static string SystemUI31 = "";
    public static string SystemUI32 = "";
    public static string SystemUI33 = "";
    public static string SystemUI34 = "";
    public static string SystemUI35 = "";
    public static string SystemUI37 = "";
    public static string SystemUI38 = "";
    public static string SystemUI39 = "";
    public static string SystemUI42 = "";
    public static string SystemUI43 = "";
    public static string SystemUI44 = "";
    public static string SystemUI45 = "";
    public static string SystemUI46 = "";
    public static string SystemUI47 = "";
    public static string SystemUI48 = "";
    public static string SystemUI51 = "";
    public static string SystemUI52 = "";
    public static string SystemUI53 = "";
    public static string SystemUI54 = "";
    public static string SystemUI55 = "";
    public static string SystemUI56 = "";
    public static string SystemUI57 = "";
    public static string SystemUI58 = "";
    public static string SystemUI59 = "";
    public static string SystemUI60 = "";
    public static string SystemUI61 = "";
    public static string SystemUI63 = "";
    public static string SystemUI64 = "";
    public static string SystemUI65 = "";

    /// <summary>
    /// Each load puts new string objects into the fields, so read a field when its text is needed.
    /// A copy kept elsewhere stays in the old language, unless it is shown by a widget that
    /// Text.RenewAll updates.
    /// </summary>
    public static string ErrorUI1 = "";
    public static string ErrorUI2 = "";
    public static string ErrorUI3 = "";
    public static string ErrorUI4 = "";
    public static string ErrorUI5 = "";
    /// <summary>
    /// If a newly loaded file has no entry for a field, the field keeps its earlier text, whereas
    /// GetSystemString returns the caller's default for that name.
    /// </summary>
    public static string RetryUI1 = "";
    public static string PauseUI1 = "";

    /// <summary>
    /// SystemWordingDataLoad must run before these are shown. Compose does not remember empty
    /// texts, so Renewed cannot replace an empty one that was taken too early.
    /// </summary>
    public static string LoginUI1 = "";
    public static string LoginUI2 = "";
    public static string LoginUI3 = "";
    public static string LoginUI4 = "";
    public static string LoginUI5 = "";
    public static string LoginUI6 = "";
    public static string LoginUI7 = "";
    public static string LoginUI8 = "";
    public static string LoginUI9 = "";
    public static string LoginUI10 = "";
    public static string LoginUI11 = "";
    public static string LoginUI12 = "";
    public static string LoginUI13 = "";
    public static string LoginUI14 = "";
    public static string LoginUI15 = "";
    public static string LoginUI16 = "";
    public static string LoginUI17 = "";
    /// <summary>
    /// Upper and lower case and the underscore count in the comparison of names.
    /// </summary>
    public static string LoginUI_Error = "";

    /// <summary>
    /// The loader fills all of these from the one file of the interface language, whatever letters
    /// the name contains. WorldName_JP_1 and WorldName_EN_1 thus change together when
    /// uiLanguageType changes and the texts are loaded again.
    /// </summary>
    public static string WorldName_UI_1 = "";
    public static string WorldName_UI_2 = "";
    public static string WorldName_UI_3 = "";
    public static string WorldName_JP_1 = "";
    public static string WorldName_JP_2 = "";
    public static string WorldName_EN_1 = "";
    public static string WorldName_KR_1 = "";
    public static string WorldName_TW_1 = "";
    public static string WorldName_TH_1 = "";
    public static string WorldName_FR_1 = "";
    public static string WorldName_DE_1 = "";
    public static string WorldName_PT_1 = "";
    public static string WorldName_RU_1 = "";
    public static string WorldName_ES_1 = "";
    public static string WorldName_CN_1 = "";
    public static string WorldName_XI_1 = "";
}

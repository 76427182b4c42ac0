using static StringTable;
using static StringTable.TableData;

namespace Config;

public sealed partial class ConfigSetting
{
    const int LongestMessage = 60;

    ConfigPage GetChatPage()
    {
        var config = mainUIConfig;
        var constants = GlobalResources.instance.constData;
        return new(GetStringTable(OptionMenuUI5),
        [
            .. When(constants.enableChatTranslate && GameConstants.GetEnableTranslateLanguageTypes(GameSystemBase.DevelopFlag, languageType).Length > 1, () =>
                Language(LanguageTranslateUI1, () => chatLanguageType, GameSystem.inst.ShowTranslateLanguageChangeSelect)),
            Steps(OptionChatSettingUI3, () => config.chatLogAlphaType, value => config.chatLogAlphaType = value, first: 1, Numbers(1, 5)),
            new ConfigElement_RadioBox(index => config.isLogClickEnable = index == 1, () => config.isLogClickEnable ? 1 : 0, alwaysEditFunc,
                GetStringTable(OptionChatSettingUI32), Texts(OptionChatSettingUI33, OptionChatSettingUI34)),
            .. When(Input.TouchSupported, () => Switch(OptionChatSettingUI37, () => config.isChatCheck, on => config.isChatCheck = on)),
            Steps(OptionChatSettingUI2, () => config.chatLogCharaSizeType, value => config.chatLogCharaSizeType = value, first: 1,
                Texts(OptionGraphicSettingUI8, OptionGraphicSettingUI7, OptionGraphicSettingUI6)),
            .. When(constants.enableChatTimeStamp, () => Switch(OptionChatSettingUI39, () => config.isTimeStamp, on => config.isTimeStamp = on)),
            Heading(OptionChatSettingUI12),
            .. Numbers(1, fixedMessages.Length).Select(FixedMessage),
        ], UiWindowNameEnum.OptionSelectWindow) { iconName = "menu-chat" };
    }

    // Other players read these phrases, so they are cleaned like all typed text. The row then shows the cleaned phrase.
    ConfigElement_InputText FixedMessage(string number, int index)
    {
        var row = new ConfigElement_InputText(null, () => fixedMessages[index], alwaysEditFunc, number, LongestMessage);
        row.clickAction = text =>
        {
            fixedMessages[index] = CommonUtilBase.ReplaceUserInputText(text, permitNewLine: false) ?? "";
            row.ValueUpdate();
        };
        return row;
    }
}

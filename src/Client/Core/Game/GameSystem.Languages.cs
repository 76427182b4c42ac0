using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable.TableData;

public sealed partial class GameSystem
{
    /// <summary>
    /// Lets the player choose the language of the interface. The title screen or the login then starts again in that language.
    /// </summary>
    public void ShowUiLanguageChangeSelect(Action? action) =>
        SelectLanguage(LanguageChangeUI1, StringTable.OnlyEnglishSoFar, GameConstants.GetEnableUiLanguageTypes(DevelopFlag, StringTable.languageType),
            StringTable.uiLanguageType, language =>
        {
            StringTable.uiLanguageType = language;
            ApplicationConfig.selectUILanguageType = language;
            action?.Invoke();
            // Clears the date of the tables, so that they count as outdated and are loaded again, because they contain texts too.
            GlobalResources.XlsDatDateInfo = "";
            StringTable.SystemWordingDataLoad();
            EmojiRenderer.ClearCache();
            if (NetManager.inst.isLogin)
                NetManager.inst.ReloginStart(skipBackTitle: true);
            else
                StartTask(OpenTitleAnew());
        });

    /// <summary>Lets the player choose the language into which chat messages are translated.</summary>
    public void ShowTranslateLanguageChangeSelect(Action? action) =>
        SelectLanguage(LanguageTranslateUI1, "", GameConstants.GetEnableTranslateLanguageTypes(DevelopFlag, StringTable.languageType),
            StringTable.chatLanguageType, language =>
        {
            StringTable.chatLanguageType = language;
            ApplicationConfig.chatLanguageType = language;
            action?.Invoke();
        });

    // Opens the title screen again. This is for language changes before the login, when no character could be logged in again.
    static IEnumerator OpenTitleAnew()
    {
        yield return FadeView.instance.FadeOutTask(FadeView.StandardFadeTime);
        yield return CommonUtil.CheckMorvikSettingTask();
        yield return Scenes.Load(SceneChange.Title);
    }

    // Shows the languages from which the player can choose. Japanese players cannot choose a language for translations, so their list is
    // empty.
    static void SelectLanguage(StringTable.TableData title, string hint, LanguageType[] languages, LanguageType current, Action<LanguageType> select)
    {
        if (languages.Length == 0)
            return;
        SelectValueDialog.Create((index, isChosen) =>
        {
            if (isChosen && index < languages.Length && languages[index] != current)
                select(languages[index]);
        }, StringTable.GetStringTable(title), hint, [.. languages.Select(CommonUtilBase.GetUILanguageName)], DialogBase.BackgroundType.Tint)
            .Select(Array.IndexOf(languages, current));
    }
}

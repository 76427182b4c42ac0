using System.Collections;
using Morvik.Context.PlayerPrefsService;
using static StringTable.TableData;

public sealed partial class GameSystem
{
    /// <summary>Lets the player choose the language of the game, takes it on and begins again with it.</summary>
    public void ShowUiLanguageChangeSelect(Action? action) =>
        SelectLanguage(LanguageChangeUI1, StringTable.OnlyEnglishSoFar, GameConstants.GetEnableUiLanguageTypes(DevelopFlag, StringTable.languageType),
            StringTable.uiLanguageType, language =>
        {
            StringTable.uiLanguageType = language;
            ApplicationConfig.selectUILanguageType = language;
            action?.Invoke();
            // The tables hold texts too: without this mark they count as changed and are loaded again.
            GlobalResources.XlsDatDateInfo = "";
            StringTable.SystemWordingDataLoad();
            EmojiRenderer.ClearCache();
            if (NetManager.inst.isLogin)
                NetManager.inst.ReloginStart(skipBackTitle: true);
            else
                StartTask(OpenTitleAnew());
        });

    /// <summary>Lets the player choose into which language chat messages are translated.</summary>
    public void ShowTranslateLanguageChangeSelect(Action? action) =>
        SelectLanguage(LanguageTranslateUI1, "", GameConstants.GetEnableTranslateLanguageTypes(DevelopFlag, StringTable.languageType),
            StringTable.chatLanguageType, language =>
        {
            StringTable.chatLanguageType = language;
            ApplicationConfig.chatLanguageType = language;
            action?.Invoke();
        });

    // There is no player yet who could log in again.
    static IEnumerator OpenTitleAnew()
    {
        yield return FadeView.instance.FadeOutTask(FadeView.StandardFadeTime);
        yield return CommonUtil.CheckMorvikSettingTask();
        yield return Scenes.Load(SceneChange.Title);
    }

    // Japanese players have nothing to choose from.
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

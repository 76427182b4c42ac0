using System.Collections;
using Morvik.Context.PlayerPrefsService;

/// <summary>The first scene, which chooses the languages and the servers before anything is visible.</summary>
public sealed class SceneStart : Component
{
    public static void Define() => Scenes.Define(nameof(SceneStart), () => new SceneObject(nameof(SceneStart)).Add<SceneStart>());

    protected override void OnStart() => StartTask(Begin());

    static IEnumerator Begin()
    {
        ScreenSettings.Restore();
        Clock.TargetFrameRate = 60;
        if (!GameSystemBase.DevelopFlag)
            ChooseLanguages();
        StringTable.SystemWordingDataLoad();
        ServerInfo.currentServerInfo ??= GameConstants.PublicServerInfo;
        yield return Scenes.Load("SceneGameLogo");
    }

    // Uses the language that the player has chosen only if it is available in this region.
    static void ChooseLanguages()
    {
        var system = CommonUtilBase.GetTerminalLocale();
        StringTable.languageType = system;
        StringTable.uiLanguageType = Among(GameConstants.GetEnableUiLanguageTypes(false, system), ApplicationConfig.selectUILanguageType);
        StringTable.chatLanguageType = Among(GameConstants.GetEnableTranslateLanguageTypes(false, system), ApplicationConfig.chatLanguageType);
        DynamicFontController.Init();
        EmojiRenderer.ClearCache();

        LanguageType Among(LanguageType[] offered, LanguageType chosen) => offered.Contains(chosen) ? chosen : system;
    }
}

/*
 * Runs the start scene with a chosen machine locale and checks the languages and server group that
 * result, and also tests saving and restoring scene lighting. The constructor moves the program
 * folder to a temporary one and unloads preferences and server info before it defines the scene,
 * so each test starts from a known state. Dispose undoes these static changes and then deletes the
 * folder.
 */
using Morvik.Context.PlayerPrefsService;
using static LanguageType;

public sealed class SceneStartTests : GameTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("morvik").FullName;
    readonly string _programFolder = ProgramFiles.Folder;

    public SceneStartTests()
    {
        ProgramFiles.Folder = _folder;
        Directory.CreateDirectory(Path.Combine(_folder, "data"));
        // A table without rows is enough, as the tests compare languages and not wordings.
        File.WriteAllBytes(Path.Combine(_folder, "data/EnglishWordings.bytes"), TableFile.Write([]));
        Preferences.Unload();
        ServerInfo.currentServerInfo = null;
        SceneStart.Define();
    }

    public override void Dispose()
    {
        base.Dispose();
        Device.Main = new();
        ServerInfo.currentServerInfo = null;
        Preferences.Unload();
        ProgramFiles.Folder = _programFolder;
        Directory.Delete(_folder, true);
    }

    /// <summary>
    /// The locale alone sets the system language. With ko-KR, the chosen Japanese and Bengali both
    /// give way to Korean; en-US keeps French and Hindi; ja-JP turns French into Japanese and is
    /// the one row with group 120.
    /// </summary>
    [Theory]
    [InlineData("ko-KR", Japanese, Bengali, Korean, Korean, Korean, 140)]
    [InlineData("en-US", French, Hindi, English, French, Hindi, 140)]
    [InlineData("ja-JP", French, French, Japanese, Japanese, Japanese, 120)]
    public void SelectedLanguageAppliesOnlyInRegionsThatOfferIt(string locale, LanguageType ui, LanguageType chat, LanguageType system, LanguageType uiNow, LanguageType chatNow, int group)
    {
        Device.Main = new Machine(locale);
        ApplicationConfig.selectUILanguageType = ui;
        ApplicationConfig.chatLanguageType = chat;
        var isNext = false;
        // A flag takes the place of the logo scene, so the test sees that the start scene has
        // moved on without loading the next one.
        Scenes.Define("SceneGameLogo", () => isNext = true);
        Scenes.Load(nameof(SceneStart));
        for (var i = 0; i < 3; i++)
            GameLoop.Step();

        Assert.True(isNext);
        Assert.Equal((system, uiNow, chatNow), (StringTable.languageType, StringTable.uiLanguageType, StringTable.chatLanguageType));
        Assert.Equal(group, ServerInfo.currentServerInfo!.serverGroupNo);
    }

    [Fact]
    public void SceneLightingIsAppliedAndCanBeRestored()
    {
        SceneSettings.FogEnd = 50;
        var kept = new SceneRenderSettings();
        kept.FromRenderSettings();
        // Adding the component applies its settings at once; no frame runs before the check.
        new SceneObject("light").Add(new SceneRenderSettings { fog = true, fogEndDistance = 120 });
        Assert.Equal((true, 120f), (SceneSettings.Fog, SceneSettings.FogEnd));
        kept.ToRenderSettings();
        // Fog was off and ended at 50 when the settings were taken, so both values must return.
        Assert.Equal((false, 50f), (SceneSettings.Fog, SceneSettings.FogEnd));
    }

    /// <summary>
    /// Replaces just the locale, which lets a test choose the region whatever the system uses.
    /// </summary>
    sealed class Machine(string locale) : Device
    {
        public override string Locale => locale;
    }
}

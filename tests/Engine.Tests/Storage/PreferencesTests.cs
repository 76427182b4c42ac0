namespace Engine.Tests.Storage;

public class PreferencesTests : EngineTest
{
    readonly string _folder = Directory.CreateTempSubdirectory("preferences").FullName;
    string File => Path.Combine(_folder, "preferences.json");

    public PreferencesTests() => Preferences.Load(File);

    public override void Dispose()
    {
        base.Dispose();
        Preferences.Unload();
        Directory.Delete(_folder, recursive: true);
    }

    [Fact]
    public void SavedPreferencesKeepValuesAndTypesAfterRestart()
    {
        Preferences.Set("count", 3);
        Preferences.Set("volume", 1f);
        Preferences.Set("tiny", 1e-20f);
        Preferences.Set("name", "Ayla \"雪\"\n<b>");
        Preferences.Set("gone", 1);
        Preferences.Delete("gone");
        Preferences.Save();
        Preferences.Load(File);
        Assert.Equal((3, 1f, 1e-20f, "Ayla \"雪\"\n<b>"),
            (Preferences.GetInt("count"), Preferences.GetFloat("volume"), Preferences.GetFloat("tiny"), Preferences.GetText("name")));
        Assert.Equal((-1, 7f, "none", false),
            (Preferences.GetInt("volume", -1), Preferences.GetFloat("count", 7), Preferences.GetText("count", "none"), Preferences.Has("gone")));
    }

    [Fact]
    public void DamagedPreferencesFileIsBackedUpAndReported()
    {
        System.IO.File.WriteAllText(File, "{\"count\": 3, ");
        Preferences.Load(File);
        Assert.Equal(0, Preferences.GetInt("count"));
        Assert.Contains(Logged, line => line.Level == LogLevel.Error && line.Text.Contains(File));
        Preferences.Set("count", 4);
        Preferences.Save();
        Assert.Equal("{\"count\": 3, ", System.IO.File.ReadAllText(File + ".damaged"));
        Preferences.Load(File);
        Assert.Equal(4, Preferences.GetInt("count"));
    }

    [Fact]
    public void InvalidNumberInPreferencesDoesNotAffectOthers()
    {
        System.IO.File.WriteAllText(File, "{\"count\": 3, \"volume\": 1e39}");
        Preferences.Load(File);
        Assert.Equal(0.5f, Preferences.GetFloat("volume", 0.5f));
        Preferences.Set("other", 4);
        Preferences.Save();
        Preferences.Load(File);
        Assert.Equal((3, 4), (Preferences.GetInt("count"), Preferences.GetInt("other")));
    }

    [Fact]
    public void HugeTextsFromServersDoNotFillPreferences()
    {
        var huge = new string('x', 1_000_000);
        Preferences.Set("account", huge);
        Preferences.Set(huge, 1);
        Preferences.Set("count", 3);
        Preferences.Save();
        Preferences.Finish();
        Assert.InRange(new FileInfo(File).Length, 1, 100);
    }

    [Fact]
    public void VisitedWorldCannotAddCountlessPreferences()
    {
        Preferences.Set("volume", 4);
        Preferences.Set("isLoud", "True");
        UserFolders.IsVisit = true;
        for (var lesson = 0; lesson < 100_000; lesson++)
            Preferences.Set($"lesson {lesson}", 1);
        Preferences.Set("lesson 1", new string('x', 50_000));
        Preferences.Set("volume", 5);
        Preferences.Set("isLoud", "False");
        Assert.Equal((true, false, 1), (Preferences.Has("lesson 9999"), Preferences.Has("lesson 99999"), Preferences.GetInt("lesson 1")));
        Assert.Equal((5, "False"), (Preferences.GetInt("volume"), Preferences.GetText("isLoud")));
        Assert.Single(Logged);
    }

    [Fact]
    public void TwoRunningGamesKeepEachOthersPreferences()
    {
        Preferences.Set("volume", 4);
        Preferences.Set("letter", "Dear");
        Preferences.Set("old", 1);
        Preferences.Save();
        Preferences.Load(File);
        System.IO.File.WriteAllText(File, "{\"volume\": 4, \"letter\": \"Dear\", \"map\": 1}");
        Preferences.Delete("letter");
        Preferences.Save();
        Preferences.Load(File);
        Assert.Equal((4, 1), (Preferences.GetInt("volume"), Preferences.GetInt("map")));
        Assert.False(Preferences.Has("letter") || Preferences.Has("old"));
    }

    [Fact]
    public void LatestPreferenceChangeOfTwoGamesWins()
    {
        Preferences.Set("volume", 4);
        Preferences.Save();
        Preferences.Finish();
        System.IO.File.WriteAllText(File, "{\"volume\": 7}");
        Preferences.Set("map", 1);
        Preferences.Save();
        Preferences.Load(File);
        Assert.Equal((7, 1), (Preferences.GetInt("volume"), Preferences.GetInt("map")));
    }

    [Fact]
    public void FrequentPreferenceChangesAreSavedOncePerSecond()
    {
        GameLoop.Add(Phase.EndOfFrame, Preferences.SaveSoon);
        GameLoop.Step(2);
        Preferences.Set("volume", 0.1f);
        var first = After(0.1);
        Preferences.Set("volume", 0.2f);
        Assert.Equal(first, After(0.1));
        Assert.NotEqual(first, After(1));

        string After(double seconds)
        {
            GameLoop.Step(seconds);
            Preferences.Finish();
            return System.IO.File.ReadAllText(File);
        }
    }
}

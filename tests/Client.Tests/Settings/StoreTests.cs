/*
 * Checks how settings are stored as typed values, how unreadable ones are replaced, how accounts
 * get separate keys and how old shortcuts are converted. Record blocks write to Preferences under
 * keys that are joined with slashes, such as Block/bool, so the tests can look at or prepare the
 * same entries from both sides.
 */
using Morvik;
using Morvik.Context.PlayerPrefsService;
using static Morvik.Context.PlayerPrefsService.ShortcutConfig;

[Collection("engine")]
public class StoreTests
{
    static readonly RecordStorageService Store = RecordStorageService.CreatePlayerPrefsService();

    /// <summary>
    /// The test framework creates a new instance for each test, so the preferences are unloaded
    /// before each one, while the static Store is shared.
    /// </summary>
    public StoreTests() => Preferences.Unload();

    [Fact]
    public void StoredSettingsKeepAllValueTypes()
    {
        using var block = Store.GetRecordBlock("Block");
        var noon = new DateTime(2027, 1, 1, 12, 0, 0, 7, DateTimeKind.Utc);
        block.Set("bool", true);
        block.Set("byte", (byte)200);
        block.Set("short", (short)-1);
        // 2^53 + 1 is the first positive integer that a double cannot hold, so the value would
        // change if it were stored as one.
        block.Set("long", (1L << 53) + 1);
        block.Set("double", 0.1);
        block.Set("date", noon);
        block.Set("place", new Vector3(1, 2, 3));
        // A number without a name in the enum must survive too, and not turn into the default.
        block.Set("unknown", (DayOfWeek)77);
        Assert.Equal((true, 200, -1, (1L << 53) + 1, 0.1),
            (block.GetBool("bool"), block.GetByte("byte"), block.GetShort("short"), block.GetLong("long"), block.GetDouble("double")));
        // Comparing two DateTime values ignores their Kind, so it is checked separately.
        Assert.Equal((noon, DateTimeKind.Utc), (block.Get("date", default(DateTime)), block.Get("date", default(DateTime)).Kind));
        // The vector can be read back although the key "place" itself does not exist.
        Assert.Equal((new Vector3(1, 2, 3), false), (block.Get("place", Vector3.Zero), block.HasKey("place")));
        Assert.Equal((DayOfWeek)77, block.Get("unknown", DayOfWeek.Monday));
        Assert.Equal("True", Preferences.GetText("Block/bool"));
    }

    [Fact]
    public void DamagedSettingsUseDefaultValues()
    {
        Preferences.Set("isFirstDataDl", "perhaps");
        Preferences.Set("PickupDisplayDate", "soon");
        Preferences.Set("plannerVersion", "new");
        // None of the three texts can be parsed, so reading gives false, tick zero and version
        // 0.0.0 instead of an exception.
        Assert.Equal((false, new DateTime(0), new Version(0, 0, 0)),
            (ApplicationConfig.isFirstDataDl, ApplicationConfig.pickupDisplayDate, ApplicationConfig.plannerVersion));
    }

    [Fact]
    public void TemporarySettingsStoreReturnsDefaults()
    {
        var block = new RecordStorageService().GetRecordBlock("Block");
        block.Set("flag", true);
        // A store made with the plain constructor keeps nothing: "flag" was set to true, but the
        // default false comes back.
        Assert.Equal((false, 7, DayOfWeek.Friday), (block.Get("flag", false), block.Get("number", 7), block.Get("day", DayOfWeek.Friday)));
        Assert.Equal("Block/Below", block.GetRecordBlock("Below").parentKey);
        Assert.Equal("/Below", Store.GetRecordBlock().GetRecordBlock("Below").parentKey);
    }

    [Fact]
    public void CharactersOfDifferentAccountsHaveSeparateSettings()
    {
        // Settings of earlier versions do not name an account. They are assigned to the first account of the own world that has a character
        // with the same ID.
        UserFolders.IsVisit = true;
        ApplicationConfig.lastAuthZovId = "FRIEND";
        var away = CharacterKey.Of(5);
        UserFolders.IsVisit = false;
        ApplicationConfig.lastAuthZovId = "HOME";
        // HOME is the first account of the own world to ask for character 5 and gets the plain old
        // key. The visit by FRIEND did not use it up, and FRIEND keeps the key from the visit even
        // in the own world.
        Assert.Equal("5", CharacterKey.Of(5));
        ApplicationConfig.lastAuthZovId = "FRIEND";
        Assert.Equal(away, CharacterKey.Of(5));
        // Begin starts a new character, so FRIEND does not take over the old settings of character
        // 6, and HOME can still get the plain key "6" afterwards.
        CharacterKey.Begin(6);
        var made = CharacterKey.Of(6);
        ApplicationConfig.lastAuthZovId = "HOME";
        Assert.Equal(("5", "6"), (CharacterKey.Of(5), CharacterKey.Of(6)));
        CharacterKey.Begin(5);
        Assert.Equal(4, new[] { "5", away, made, CharacterKey.Of(5) }.Distinct().Count());
    }

    [Fact]
    public void ShortcutsOfEarlierVersionAreConvertedOnce()
    {
        const int player = 12345, job = 3;
        Assert.False(Convert(GroupType.Emotion, player, job));
        // The old key holds player, job, group and the position 2/5. The converted shortcut is
        // loaded from the group Normal without a job.
        using (var old = Store.GetRecordBlock("12345/Shortcut/3/Skill/2/5"))
        {
            old.Set("Kind", ShortcutKind.Item);
            old.Set("Param", "77");
        }
        Assert.True(Convert(GroupType.Normal, player, job));
        Assert.Equal(new ShortcutInfo(ShortcutKind.Item, "77"), LoadShortcutInfo(GroupType.Normal, 2, 5, player));

        SaveShortcutInfo(GroupType.Normal, 2, 5, player, new(ShortcutKind.Skill, "1"));
        // Converting again still returns true, but it must not replace the newly saved skill with
        // the old item.
        Assert.True(Convert(GroupType.Normal, player, job));
        Assert.Equal(ShortcutKind.Skill, LoadShortcutInfo(GroupType.Normal, 2, 5, player)!.Value.kind);
    }
}

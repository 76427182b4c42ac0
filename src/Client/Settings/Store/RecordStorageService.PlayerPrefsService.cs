/*
 * Connects the blocks of settings to the device's preferences. The service creates blocks, and a
 * block turns a value's key into its full key before it passes the call on.
 */
namespace Morvik;

public partial class RecordStorageService
{
    /// <summary>Keeps the blocks in the preferences of this device.</summary>
    public class PlayerPrefsService : RecordStorageService
    {
        /// <summary>
        /// Also serves GetRecordBlock() without a path, which calls this override with null.
        /// </summary>
        public override RecordBlock GetRecordBlock(string? key) => new PlayerPrefsRecordBlock(key);

        public class PlayerPrefsRecordBlock(string? key) : RecordBlock(key)
        {
            public override bool HasKey(string key) => Preferences.Has(ToFullKey(key));
            public override void Delete(string key) => Preferences.Delete(ToFullKey(key));
            public override void DeleteAll() => Preferences.DeleteAll();
            public override void Save() => Preferences.Save();
            public override RecordBlock GetRecordBlock(string key) => new PlayerPrefsRecordBlock($"{parentKey}/{key}");

            /// <summary>
            /// Preferences take whole numbers, fractions and texts. Other types need no override,
            /// since their conversions in RecordBlock end in these six methods.
            /// </summary>
            public override int Get(string key, int defaultValue) => Preferences.GetInt(ToFullKey(key), defaultValue);
            public override void Set(string key, int value) => Preferences.Set(ToFullKey(key), value);
            public override float Get(string key, float defaultValue) => Preferences.GetFloat(ToFullKey(key), defaultValue);
            public override void Set(string key, float value) => Preferences.Set(ToFullKey(key), value);
            public override string Get(string key, string defaultValue) => Preferences.GetText(ToFullKey(key), defaultValue);
            public override void Set(string key, string value) => Preferences.Set(ToFullKey(key), value);
        }
    }
}

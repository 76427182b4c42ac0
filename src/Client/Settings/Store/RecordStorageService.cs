/*
 * Stores typed settings as whole numbers, fractions or texts. A service hands out blocks, and a
 * block adds its path to the key and offers Get and Set for many types. The conversions end in the
 * virtual int, float and string methods, which the preferences block overrides, so a new kind of
 * storage has to supply just these and the key operations. Reads return the caller's default when
 * nothing usable is stored.
 */
using System.Globalization;

namespace Morvik;

/// <summary>
/// Base class that stores settings in named blocks. The full key of a value consists of the path of its block, "/" and the value's own key.
/// This base class saves nothing.
/// </summary>
public partial class RecordStorageService
{
    public static PlayerPrefsService CreatePlayerPrefsService() => new();

    /// <summary>
    /// A block without a path: its keys are used unchanged as full keys.
    /// </summary>
    public RecordBlock GetRecordBlock() => GetRecordBlock(null);

    public virtual RecordBlock GetRecordBlock(string? key) => new(key);

    /// <summary>Saves the blocks of settings in the preferences of this device.</summary>
    public class PlayerPrefsService : RecordStorageService
    {
        public override RecordBlock GetRecordBlock(string? key) => new PlayerPrefsRecordBlock(key);

        public class PlayerPrefsRecordBlock(string? key) : RecordBlock(key)
        {
            public override bool HasKey(string key) => Preferences.Has(ToFullKey(key));
            public override void Delete(string key) => Preferences.Delete(ToFullKey(key));
            public override void DeleteAll() => Preferences.DeleteAll();
            public override void Save() => Preferences.Save();
            public override RecordBlock GetRecordBlock(string key) => new PlayerPrefsRecordBlock($"{parentKey}/{key}");

            public override int Get(string key, int defaultValue) => Preferences.GetInt(ToFullKey(key), defaultValue);
            public override void Set(string key, int value) => Preferences.Set(ToFullKey(key), value);
            public override float Get(string key, float defaultValue) => Preferences.GetFloat(ToFullKey(key), defaultValue);
            public override void Set(string key, float value) => Preferences.Set(ToFullKey(key), value);
            public override string Get(string key, string defaultValue) => Preferences.GetText(ToFullKey(key), defaultValue);
            public override void Set(string key, string value) => Preferences.Set(ToFullKey(key), value);
        }
    }

    public partial class RecordBlock(string? key) : IDisposable
    {
        /// <summary>
        /// The full key is built at each call, so changing the path redirects later reads and
        /// writes but moves no values already stored.
        /// </summary>
        public string? parentKey { get; set; } = key;

        public virtual bool HasKey(string key) => false;
        public virtual void Delete(string key) { }
        public virtual void DeleteAll() { }
        public virtual void Save() { }
        public virtual RecordBlock GetRecordBlock(string key) => new(ToFullKey(key));

        /// <summary>
        /// The base block drops writes and reports no keys, so a read gives back the default. Code
        /// can run against it without touching the device.
        /// </summary>
        public virtual int Get(string key, int defaultValue) => defaultValue;
        public virtual void Set(string key, int value) { }
        public virtual float Get(string key, float defaultValue) => defaultValue;
        public virtual void Set(string key, float value) { }
        public virtual string Get(string key, string defaultValue) => defaultValue;
        public virtual void Set(string key, string value) { }

        public void Dispose()
        {
            Save();
            GC.SuppressFinalize(this);
        }

        protected string ToFullKey(string key) => string.IsNullOrEmpty(parentKey) ? key : $"{parentKey}/{key}";

        // Reads a value from its text. A damaged value is replaced by the default, so that it cannot prevent the game from starting.
        T Parse<T>(string key, T defaultValue) where T : IParsable<T> =>
            T.TryParse(Get(key, ""), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;
    }

    // Conversions of types. The device's preferences can only store whole numbers, fractions and texts; all other types are converted to
    // one of these.

    public partial class RecordBlock
    {
        /// <summary>
        /// The type of the second argument selects the overload and with it the stored form: 0L
        /// reads the text that a long is written as, whereas a plain 0 would ask for a whole
        /// number.
        /// </summary>
        public bool GetBool(string key) => Get(key, false);
        public byte GetByte(string key) => Get(key, (byte)0);
        public short GetShort(string key) => Get(key, (short)0);
        public int GetInt(string key) => Get(key, 0);
        public long GetLong(string key) => Get(key, 0L);
        public float GetFloat(string key) => Get(key, 0f);
        public double GetDouble(string key) => Get(key, 0.0);
        public string GetString(string key) => Get(key, "");

        /// <summary>
        /// Stored as the text "True" or "False". A missing text, or another one such as "1", does
        /// not parse and yields the default.
        /// </summary>
        public bool Get(string key, bool defaultValue) => bool.TryParse(Get(key, ""), out var value) ? value : defaultValue;
        public void Set(string key, bool value) => Set(key, value.ToString());
        /// <summary>
        /// Bytes and shorts are widened to a whole number for storage, so what their Set wrote fits
        /// again when it is cast back.
        /// </summary>
        public byte Get(string key, byte defaultValue) => (byte)Get(key, (int)defaultValue);
        public void Set(string key, byte value) => Set(key, (int)value);
        public short Get(string key, short defaultValue) => (short)Get(key, (int)defaultValue);
        public void Set(string key, short value) => Set(key, (int)value);
        /// <summary>
        /// Kept as text, because a whole number in the preferences is an int and too small for a
        /// long. The invariant culture keeps the text readable after the device's language changes.
        /// </summary>
        public long Get(string key, long defaultValue) => Parse(key, defaultValue);
        public void Set(string key, long value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
        /// <summary>
        /// Kept as text, because storing it as a float would lose digits.
        /// </summary>
        public double Get(string key, double defaultValue) => Parse(key, defaultValue);
        public void Set(string key, double value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

        /// <summary>
        /// Each part has a key and a default of its own. If just "P.x" is stored, with 3, and the
        /// default is (1, 2), the result is (3, 2). Nothing is stored under "P" itself, so
        /// HasKey("P") does not tell whether a vector was saved.
        /// </summary>
        public Vector2 Get(string key, Vector2 defaultValue) =>
            new(Get(key + ".x", defaultValue.X), Get(key + ".y", defaultValue.Y));

        public void Set(string key, Vector2 value)
        {
            Set(key + ".x", value.X);
            Set(key + ".y", value.Y);
        }

        public Vector3 Get(string key, Vector3 defaultValue) =>
            new(Get(key + ".x", defaultValue.X), Get(key + ".y", defaultValue.Y), Get(key + ".z", defaultValue.Z));

        public void Set(string key, Vector3 value)
        {
            Set(key + ".x", value.X);
            Set(key + ".y", value.Y);
            Set(key + ".z", value.Z);
        }

        /// <summary>
        /// RoundtripKind belongs to the "O" format used for writing: it restores the time together
        /// with its kind. Without it, a UTC time would come back converted to local time.
        /// </summary>
        public DateTime Get(string key, DateTime defaultValue) =>
            DateTime.TryParse(Get(key, ""), CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind, out var value) ? value : defaultValue;

        public void Set(string key, DateTime value) => Set(key, value.ToString("O", CultureInfo.InvariantCulture));

        /// <summary>Reads an enum value. A number that the enum does not define is returned unchanged.</summary>
        public T Get<T>(string key, T defaultValue) where T : struct, Enum =>
            (T)Enum.ToObject(typeof(T), Get(key, Convert.ToInt32(defaultValue, CultureInfo.InvariantCulture)));

        /// <summary>
        /// Saves the number, not the name: members may be renamed, but renumbering them changes
        /// what saved values mean. A value outside the range of int throws an OverflowException.
        /// </summary>
        public void Set<T>(string key, T value) where T : struct, Enum =>
            Set(key, Convert.ToInt32(value, CultureInfo.InvariantCulture));

        /// <summary>
        /// A missing key gives default(T): null for a class, but 0 for int, despite the question
        /// mark.
        /// </summary>
        public T? GetValue<T>(string key, Func<string, T> deserializer) => Get(key, deserializer!, default);
        public T? GetValue<T>(string key, Func<int, T> deserializer) => Get(key, deserializer!, default);

        /// <summary>
        /// Checks the key first, so the deserializer is not called for a missing value. Unlike
        /// Parse, this does not catch damaged text: an exception from the deserializer reaches the
        /// caller.
        /// </summary>
        public T Get<T>(string key, Func<string, T> deserializer, T defaultValue) =>
            HasKey(key) ? deserializer(Get(key, "")) : defaultValue;

        public void Set<T>(string key, T value, Func<T, string> serializer) => Set(key, serializer(value));

        public T Get<T>(string key, Func<int, T> deserializer, T defaultValue) =>
            HasKey(key) ? deserializer(Get(key, 0)) : defaultValue;

        /// <summary>
        /// Stores a whole number, so the value must be read back with the overload that takes a
        /// Func&lt;int, T&gt;.
        /// </summary>
        public void Set<T>(string key, T value, Func<T, int> serializer) => Set(key, serializer(value));
    }
}

using System.Globalization;

namespace Morvik;

public partial class RecordStorageService
{
    public class RecordBlock(string? key) : IDisposable
    {
        public string? parentKey { get; set; } = key;

        public virtual bool HasKey(string key) => false;
        public virtual void Delete(string key) { }
        public virtual void DeleteAll() { }
        public virtual void Save() { }
        public virtual RecordBlock GetRecordBlock(string key) => new(ToFullKey(key));

        public virtual int Get(string key, int defaultValue) => defaultValue;
        public virtual void Set(string key, int value) { }
        public virtual float Get(string key, float defaultValue) => defaultValue;
        public virtual void Set(string key, float value) { }
        public virtual string Get(string key, string defaultValue) => defaultValue;
        public virtual void Set(string key, string value) { }

        public bool Get(string key, bool defaultValue) => bool.TryParse(Get(key, ""), out var value) ? value : defaultValue;
        public void Set(string key, bool value) => Set(key, value.ToString());
        public long Get(string key, long defaultValue) => Parse(key, defaultValue);
        public void Set(string key, long value) => Set(key, value.ToString(CultureInfo.InvariantCulture));
        public double Get(string key, double defaultValue) => Parse(key, defaultValue);
        public void Set(string key, double value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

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

        public DateTime Get(string key, DateTime defaultValue) =>
            DateTime.TryParse(Get(key, ""), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;

        public void Set(string key, DateTime value) => Set(key, value.ToString(CultureInfo.InvariantCulture));

        public T GetEnum<T>(string key, T defaultValue) where T : struct, Enum
        {
            var number = Get(key, Convert.ToInt32(defaultValue, CultureInfo.InvariantCulture));
            return (T)Enum.ToObject(typeof(T), number);
        }

        public void SetEnum<T>(string key, T value) where T : struct, Enum =>
            Set(key, Convert.ToInt32(value, CultureInfo.InvariantCulture));

        public void Dispose()
        {
            Save();
            GC.SuppressFinalize(this);
        }

        protected string ToFullKey(string key) => string.IsNullOrEmpty(parentKey) ? key : $"{parentKey}/{key}";

        T Parse<T>(string key, T defaultValue) where T : IParsable<T> =>
            T.TryParse(Get(key, ""), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;
    }
}

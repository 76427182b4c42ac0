/*
 * Defines a block of settings whose values share a path, together with the storage operations that
 * a derived block overrides. Without overrides, reads return the default and writes are dropped.
 */
using System.Globalization;

namespace Morvik;

public partial class RecordStorageService
{
    public partial class RecordBlock(string? key) : IDisposable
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

        /// <summary>
        /// Lets a using statement save the block when it ends, even after an exception.
        /// </summary>
        public void Dispose()
        {
            Save();
            GC.SuppressFinalize(this);
        }

        /// <summary>
        /// Path "AutoPlaySetting" and key "IsAutoRevival" give "AutoPlaySetting/IsAutoRevival";
        /// without a path the key stays as it is.
        /// </summary>
        protected string ToFullKey(string key) => string.IsNullOrEmpty(parentKey) ? key : $"{parentKey}/{key}";

        // A damaged value counts as none: it must not keep the game from starting.
        T Parse<T>(string key, T defaultValue) where T : IParsable<T> =>
            T.TryParse(Get(key, ""), CultureInfo.InvariantCulture, out var value) ? value : defaultValue;
    }
}

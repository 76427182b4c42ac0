using System.Globalization;

/// <summary>Base class for master tables, each filled from one file.</summary>
public abstract class DataAbstract : TableSetMember, ICreate, IClear
{
    public const string TimeFormat_yyyyMMdd = "yyyyMMdd";
    public const string TimeFormat_yyyyMMddHHmm = "yyyyMMddHHmm";
    public const string TimeFormat_yyyyMMddHHmmss = "yyyyMMddHHmmss";
    public const string TimeFormat_usual = "yyyy/MM/dd HH:mm:ss";
    public const string TimeFormat_hyphen = "yyyy/MM/dd-HH:mm";

    /// <summary>Dates that stand for "no start" and "no end" in periods without a time limit.</summary>
    public static readonly DateTime UnlimitStartDate = DateTime.MinValue;
    public static readonly DateTime UnlimitEndDate = new(9999, 12, 31, 23, 59, 59);

    public virtual HeaderInfo headerInfo { get; set; }

    /// <summary>Name under which translations of the table's texts are found; null if the table has no translated texts.</summary>
    public string? fileName { get; protected set; }

    public Version version => headerInfo.version;
    public int elementCount => headerInfo.elementCount;
    public int buildVersion => headerInfo.buildVersion;
    public int majorVer => headerInfo.major;
    public int minorVer => headerInfo.minor;
    public int revision => headerInfo.revision;

    /// <summary>Whether each key may occur only once. In a table without keys, this applies to the first value of each record.</summary>
    public virtual bool hasUniqueKeys => false;

    public abstract bool Create(byte[]? bytes);
    public abstract void Clear();

    /// <summary>Creates a record and reads its fields through the codec, which can read a table file or text.</summary>
    public abstract object? ReadRecord(RecordCodec codec);

    /// <summary>The key of a record, or null in a table without keys.</summary>
    public virtual object? KeyOf(object record) => null;

    protected T ReadDeclared<T>(RecordCodec codec)
    {
        if (Activator.CreateInstance<T>() is not ITableRecord record)
            throw new NotSupportedException($"{typeof(T).Name}, the record of {GetType().Name}, does not declare its fields.");
        if (record is TableSetMember member)
            member.tables = tables;
        record.Fields(codec);
        return (T)record;
    }

    public static Color ParseColor_RGBA(string? colorString, Color defaultColor) =>
        CommonUtilBase.ParseColor_RGBA(colorString, defaultColor);

    public static DateTime ParseDateTime(string? dateString, DateTime defaultTime) =>
        TryParseDateTime(dateString) ?? defaultTime;

    public static DateTime ParseDateTime(string? dateString, DateTime dataEmptyTime, DateTime parseFailureTime) =>
        string.IsNullOrEmpty(dateString) ? dataEmptyTime : ParseDateTime(dateString, parseFailureTime);

    // Tries the most common format first, because parsing a known format is much faster. Long tables use only this format.
    public static DateTime? TryParseDateTime(string? dateString) =>
        string.IsNullOrEmpty(dateString) ? null
        : DateTime.TryParseExact(dateString, TimeFormat_usual, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date)
            || DateTime.TryParse(dateString, CultureInfo.InvariantCulture, out date) ? date : null;

    public static DateTime ParseDateTime_yyyyMMdd(string? dateString, DateTime defaultTime) =>
        ParseExact(dateString, TimeFormat_yyyyMMdd, defaultTime);

    /// <summary>
    /// Parses the start or end date of a period, written as "yyyyMMdd". Returns null for an empty text, and the default date for an invalid
    /// one.
    /// </summary>
    public static DateTime? ParseDay(string dateString, DateTime open) => dateString.Length == 0 ? null : ParseDateTime_yyyyMMdd(dateString, open);

    public static DateTime ParseDateTime_yyyyMMddHHmm(string? dateString, DateTime defaultTime) =>
        ParseExact(dateString, TimeFormat_yyyyMMddHHmm, defaultTime);

    public static DateTime ParseDateTime_yyyyMMddHHmmss(string? dateString, DateTime defaultTime) =>
        ParseExact(dateString, TimeFormat_yyyyMMddHHmmss, defaultTime);

    public static DateTime ParseDateTime_Hyphen(string? dateString, DateTime defaultTime) =>
        ParseExact(dateString, TimeFormat_hyphen, defaultTime);

    public static TimeSpan? TryParseTimeSpan(string? dateString) =>
        TimeSpan.TryParse(dateString, CultureInfo.InvariantCulture, out var span) ? span : null;

    public static TimeSpan ParseTimeSpan(string? dateString, TimeSpan defaultTime) =>
        TryParseTimeSpan(dateString) ?? defaultTime;

    /// <summary>Parses a duration such as "[days.]hours:minutes[:seconds]", in which the hours may exceed 23.</summary>
    public static TimeSpan? TryParseTimeSpanOver24(string? dateString)
    {
        var pieces = (dateString ?? "").Split(':', StringSplitOptions.RemoveEmptyEntries);
        if (pieces.Length < 2)
            return null;

        var dayAndHour = pieces[0].Split('.', StringSplitOptions.RemoveEmptyEntries);
        var days = 0;
        var seconds = 0;
        if (dayAndHour.Length == 0
            || dayAndHour.Length > 1 && !TryWhole(dayAndHour[0], out days)
            || !TryWhole(dayAndHour[dayAndHour.Length > 1 ? 1 : 0], out var hours)
            || !TryWhole(pieces[1], out var minutes)
            || pieces.Length > 2 && !TryWhole(pieces[2], out seconds))
            return null;
        return new TimeSpan(days, hours, minutes, seconds);
    }

    static bool TryWhole(string text, out int value) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    static DateTime ParseExact(string? text, string format, DateTime defaultTime) =>
        DateTime.TryParseExact(text, format, CultureInfo.InvariantCulture, DateTimeStyles.None, out var date) ? date : defaultTime;

    /// <summary>Size of a file's header in bytes. The sizes of the file's elements follow after it.</summary>
    public const int HeaderSize = 14;

    public readonly record struct HeaderInfo(int elementCount, int major, int minor, int revision, int[] elementOffsets)
    {
        public int buildVersion => minor * 100 + revision;
        public Version version => new(major, minor, 0, revision);
    }

    /// <summary>Reads the header of a file. A file that is too short for one counts as empty.</summary>
    public static HeaderInfo ReadHeader(BinaryStreamReader reader)
    {
        if (reader.length < HeaderSize)
            return new(0, 0, 0, 0, []);
        reader.Skip(3);
        var major = reader.ReadByte();
        var minor = reader.ReadByte();
        var revision = reader.ReadByte();
        var start = reader.ReadInt() + TypeSize.INT_SIZE;
        var count = reader.ReadInt();
        if (count < 0 || count > reader.length)
            throw new InvalidDataException($"The header names {count} elements, which {reader.length} bytes cannot hold.");

        var offsets = new int[count];
        for (var i = 0; i < count; i++)
            offsets[i] = i == 0 ? start : offsets[i - 1] + reader.ReadShort();
        return new(count, major, minor, revision, offsets);
    }

    public static byte[] ReadElementBytes(BinaryStreamReader reader, int[] offsets, int index)
    {
        var start = offsets[index];
        var end = index + 1 < offsets.Length ? offsets[index + 1] : (int)reader.length;
        if (start < 0 || end < start)
            throw new InvalidDataException($"Element {index} begins at {start} and ends at {end}.");
        var bytes = new byte[end - start];
        reader.Seek(start, SeekOrigin.Begin);
        reader.Read(bytes, 0, 1, bytes.Length, ignoreByteOrder: true);
        return bytes;
    }

    public const string prefabsPrefix = "/Prefabs";
    public const string prefabPrefix = "/Prefab";

    const string AvatarMotionPrefix = "motion/avatar/m@";

    public static string OptimizeBundlePath(string path)
    {
        if (path.Length <= prefabPrefix.Length)
            return path;
        var shorter = path.Replace(prefabsPrefix, "");
        return shorter.Length < path.Length ? shorter : path.Replace(prefabPrefix, "");
    }

    public static (string? bundle, string? asset) GetMotionAssetBundlePath(string? assetPhrase)
    {
        if (string.IsNullOrEmpty(assetPhrase))
            return (null, null);
        if (!assetPhrase.StartsWith(AvatarMotionPrefix, StringComparison.Ordinal))
            return ("", assetPhrase);

        var asset = assetPhrase.Split('@')[1];
        var prefix = asset.Split('_')[0];
        return ($"motion/{(prefix is "f" or "m" ? "cm" : prefix)}_prefab", asset);
    }

    /// <summary>Returns a text in the language of the interface, or the table's own text if there is no translation.</summary>
    public string ReadLanguageString(int keyId, int offset, string defaultString)
    {
        if (fileName is not null
            && StringTable.uiLanguageType != LanguageType.Japanese
            && StringTable.XlsDataDictionary.TryGetValue(new(fileName, keyId, offset), out var text))
            defaultString = text;
        return UIUtil.GetModifiedMessage(defaultString) ?? "";
    }
}

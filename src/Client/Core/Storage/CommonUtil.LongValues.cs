public partial class CommonUtil
{
    /// <summary>Stores a 64-bit number as two 32-bit numbers, because the preferences have no larger type.</summary>
    public static void SetLong(string key, long value)
    {
        Preferences.Set(LowBits(key), (int)value);
        Preferences.Set(HighBits(key), (int)(value >> 32));
    }

    public static long GetLong(string key) => (long)Preferences.GetInt(HighBits(key)) << 32 | (uint)Preferences.GetInt(LowBits(key));

    public static void DeleteLongKey(string key)
    {
        Preferences.Delete(LowBits(key));
        Preferences.Delete(HighBits(key));
    }

    static string LowBits(string key) => key + "_lowBits";
    static string HighBits(string key) => key + "_highBits";
}

public partial class CommonApi
{
    const string SalonIsFirst = "HairSalonIsFirst";

    /// <summary>Whether the player has visited a hairdresser on this device: 1 for yes.</summary>
    public static int LoadSalonIsFirst()
    {
        if (!Preferences.Has(SalonIsFirst))
            SaveSalonIsFirst(0);
        return Preferences.GetInt(SalonIsFirst);
    }

    public static void SaveSalonIsFirst(int value) => Preferences.Set(SalonIsFirst, value);

    /// <summary>Changes hair, face and skin of the player's character.</summary>
    public static TaskHandle HairSalonModify(Action<ServerApiResult> dst, int hairType, int hairColor, int skinColor, int faceType, bool useMakeupStone) =>
        NetManager.inst.ExchangePacket<HairSalonModifyResponse>(reply => dst(reply.result),
            new HairSalonModifyRequest((ushort)hairType, (byte)hairColor, (byte)skinColor, (short)faceType, useMakeupStone));
}

public partial class CommonApi
{
    const string SalonIsFirst = "HairSalonIsFirst";

    /// <summary>Whether this device has been to a hairdresser: 1 when it has.</summary>
    public static int LoadSalonIsFirst()
    {
        if (!Preferences.Has(SalonIsFirst))
            SaveSalonIsFirst(0);
        return Preferences.GetInt(SalonIsFirst);
    }

    public static void SaveSalonIsFirst(int value) => Preferences.Set(SalonIsFirst, value);

    /// <summary>Gives the own character another look.</summary>
    public static TaskHandle HairSalonModify(Action<ServerApiResult> dst, int hairType, int hairColor, int skinColor, int faceType, bool useMakeupStone) =>
        NetManager.inst.ExchangePacket<HairSalonModifyResponse>(reply => dst(reply.result),
            new HairSalonModifyRequest((ushort)hairType, (byte)hairColor, (byte)skinColor, (short)faceType, useMakeupStone));
}

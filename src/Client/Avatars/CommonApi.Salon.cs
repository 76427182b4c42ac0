public partial class CommonApi
{
    const string SalonIsFirst = "HairSalonIsFirst";

    /// <summary>Returns 1 if the player has already visited a hairdresser on this device.</summary>
    public static int LoadSalonIsFirst()
    {
        if (!Preferences.Has(SalonIsFirst))
            SaveSalonIsFirst(0);
        return Preferences.GetInt(SalonIsFirst);
    }

    public static void SaveSalonIsFirst(int value) => Preferences.Set(SalonIsFirst, value);

    /// <summary>Changes the hair, face and skin colour of the player's character.</summary>
    public static TaskHandle HairSalonModify(Action<ServerApiResult> dst, int hairType, int hairColor, int skinColor, int faceType, bool useMakeupStone) =>
        NetManager.inst.ExchangePacket<HairSalonModifyResponse>(reply => dst(reply.result),
            new HairSalonModifyRequest((ushort)hairType, (byte)hairColor, (byte)skinColor, (short)faceType, useMakeupStone));
}

/// <summary>Table of maps with special limits for the camera.</summary>
public sealed class FixedCameraSettingsData : DataParseRecordDicAbstract<int, FixedCameraSettingsElement>
{
    public override bool Create(byte[]? bytes) =>
        Create(null, bytes, reader => reader.ReadInt(), ReadElement, setting => setting.mapId);

    public FixedCameraSettingsElement? Find(int fieldNo) => FindInternal(fieldNo);
    /// <summary>
    /// Having a row is enough, whatever limits it contains.
    /// </summary>
    public bool IsFixedCameraMap(int fieldNo) => Find(fieldNo) is not null;
    /// <summary>
    /// Falls back to the base speed only if the map has no row. A row whose speed is 0 gives 0, not
    /// the base speed.
    /// </summary>
    public float GetPlayerRunSpeed(int fieldNo) => Find(fieldNo)?.playerRunSpeed ?? tables.constData.playerRunSpeedBase;
}

public sealed class FixedCameraSettingsElement : ITableRecord
{
    public int mapId;
    public float distance;

    // Angles of the camera in degrees.
    public float angleMin, angleMax, defaultAngle;
    public float playerRunSpeed;
    public float distanceMin, distanceMax;

    /// <summary>
    /// The order of the calls is the order of the columns. It differs from the order of the fields:
    /// defaultAngle is declared with the other angles but read last, so the two orders mustn't be
    /// aligned.
    /// </summary>
    public void Fields(RecordCodec c)
    {
        c.I32(ref mapId, "Fields");
        c.F32(ref distance);
        c.F32(ref angleMin);
        c.F32(ref angleMax);
        c.F32(ref playerRunSpeed);
        c.F32(ref distanceMin);
        c.F32(ref distanceMax);
        c.F32(ref defaultAngle);
    }
}

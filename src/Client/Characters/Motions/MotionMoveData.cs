/// <summary>Table of the movements that animations add to a character's position.</summary>
public sealed class MotionMoveData : DataParseImmediateDicAbstract<int, MotionMoveElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadInt(), ReadElement, move => move.motion_move_no);

    public MotionMoveElement? Find(int motion_move_no) => FindInternal(motion_move_no);
}

public sealed class MotionMoveElement : ITableRecord
{
    public int motion_move_no;

    // Times in seconds, angles in degrees, and the speed in metres per second.
    public float move_start_time, move_move_time;
    public float move_vertical_angle, move_horizontal_angle;
    public float move_speed;

    public void Fields(RecordCodec c)
    {
        c.I32(ref motion_move_no);
        c.F32(ref move_start_time);
        c.F32(ref move_move_time);
        c.F32(ref move_vertical_angle);
        c.F32(ref move_horizontal_angle);
        c.F32(ref move_speed);
    }
}

public sealed class MotionElement : ITableRecord
{
    readonly int[] moves = new int[5];

    public string motionID = "";

    /// <summary>Path of the animation's file, and the animation's name in that file.</summary>
    public string filePath = "", animName = "";
    public List<MotionMoveElement> motionMoveElements = [];

    /// <summary>Whether the character stops falling during the animation, and whether it also stops rising.</summary>
    public bool gravityDisable = true, fullStopGravity;

    public string voiceType = "";
    public float voiceStartTime;
    public bool is_load_first = true;

    public void Fields(RecordCodec c)
    {
        c.Str8(ref motionID);
        var (bundle, asset) = DataAbstract.GetMotionAssetBundlePath(c.Str8("motion", "motions"));
        filePath = bundle ?? "";
        animName = asset ?? "";
        c.Each(moves, (c, ref no) => c.I32(ref no, "MotionMoves"));
        motionMoveElements = [.. moves.Where(no => no > 0).Select(c.Table.tables.motionMoveData.Find).OfType<MotionMoveElement>()];
        c.Bool(ref gravityDisable);
        c.SkipStr8();
        c.SkipStr8();
        c.Str8(ref voiceType);
        c.F32(ref voiceStartTime);
        c.Bool(ref fullStopGravity);
        c.Bool(ref is_load_first);
    }
}

/// <summary>Table of the motions that skills and gestures use.</summary>
public sealed class MotionData : DataParseImmediateDicAbstract<string, MotionElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShortString(), ReadElement, motion => motion.motionID);

    public MotionElement? Find(string motion_id) => FindInternal(motion_id);
    public List<MotionElement> FindAll(Predicate<MotionElement> match) => FindAllInternal(match);
}

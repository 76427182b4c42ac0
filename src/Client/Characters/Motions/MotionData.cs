/// <summary>Table of the animations for skills and gestures.</summary>
public sealed class MotionData : DataParseImmediateDicAbstract<string, MotionElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, reader => reader.ReadShortString(), ReadElement, motion => motion.motionID);

    public MotionElement? Find(string motion_id) => FindInternal(motion_id);
    public List<MotionElement> FindAll(Predicate<MotionElement> match) => FindAllInternal(match);
}

/// <summary>Table of the tutorial lessons, in order of priority.</summary>
public sealed class TutorialActionData : DataAbstract<TutorialActionElement>
{
    public override bool Create(byte[]? bytes) => Create("TutorialAction", bytes, ReadElement);

    public TutorialActionElement? Find(int id) => FindInternal(lesson => lesson.id == id);
    public TutorialActionElement? Find(Predicate<TutorialActionElement> predicate) => FindInternal(predicate);
    public List<TutorialActionElement> FindAll(Predicate<TutorialActionElement> predicate) => FindAllInternal(predicate);
}

public sealed class GuideLineGroupData : DataAbstract<GuideLineGroupElement>
{
    static readonly Version VersionWithOwnName = new(2, 0, 2);

    public override bool Create(byte[]? bytes)
    {
        var isRead = Create("GuideLine", bytes, ReadElement);
        // Older versions of the file store the translated names together with the steps of the guideline, newer ones in a file of their
        // own.
        if (isRead && version >= VersionWithOwnName)
            fileName = "GuideLineGroup";
        return isRead;
    }

    public GuideLineGroupElement? Find(int groupdId) => FindInternal(group => group.id == groupdId);
}

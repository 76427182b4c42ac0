public sealed class GuideLineGroupData : DataAbstract<GuideLineGroupElement>
{
    const int versionWithOwnName = 2;

    public override bool Create(byte[]? bytes)
    {
        var isRead = Create("GuideLine", bytes, ReadElement);
        // Older languages have the names among the steps.
        if (isRead && buildVersion >= versionWithOwnName)
            fileName = "GuideLineGroup";
        return isRead;
    }

    public GuideLineGroupElement? Find(int groupdId) => FindInternal(group => group.id == groupdId);
}

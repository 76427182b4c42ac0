/// <summary>Number of a deed, which finds its row in the table when it is needed.</summary>
public sealed class AchieveElementHandler : MasterDataHandlerInt<AchievementElement>
{
    public int achieveNo
    {
        get => key;
        set => key = value;
    }

    public AchievementElement? achieveElement => element;

    protected override AchievementElement? masterElement => GlobalResources.instance.achievementData.Find(key);
}

/// <summary>ID of an achievement. Its row in the table is looked up on first use.</summary>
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

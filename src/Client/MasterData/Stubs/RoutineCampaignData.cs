public sealed class RoutineCampaignData : DataParseAllDicAbstract<int, RoutineCampaignElement>
{
    public override bool Create(byte[]? bytes) => false;
}

public sealed class RoutineCampaignElement;

/// <summary>Panel with the scores of an event's teams and the remaining time.</summary>
public sealed class LumoEventCountPanel : Component
{
    [Bound] SceneObject _teamTemplate = null!;

    [field: Bound] public Text timeText { get; } = null!;

    public Team[] teams { get; private set; } = [];

    public sealed record Team(Image icon, Text nameText, Text countText);

    public void CreateTeams(int teamCount)
    {
        teams = new Team[teamCount];
        for (var i = 0; i < teamCount; i++)
        {
            var row = _teamTemplate.AddCopy();
            teams[i] = new(row.FindDeep("IconImage")!.Get<Image>()!, row.FindDeep("NameText")!.Get<Text>()!, row.FindDeep("ScoreText")!.Get<Text>()!);
        }
    }
}

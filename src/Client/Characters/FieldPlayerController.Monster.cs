public partial class FieldPlayerController
{
    /// <summary>What kind of monster it is; none for people.</summary>
    public MonsterElement? monster { get; set; }

    /// <summary>Nobody hides yet.</summary>
    public bool isHiding => false;
}

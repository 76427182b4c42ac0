namespace LocalServer;

public sealed partial class Character
{
    /// <summary>What it learned beside the skills of its job.</summary>
    public List<int> Skills = [];
}

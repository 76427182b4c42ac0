namespace LocalServer;

/// <summary>What the server itself says, in each language that it speaks. A name needs no translation and stands for itself.</summary>
public readonly record struct Words(string English, string Japanese)
{
    public static implicit operator Words(string same) => new(same, same);

    /// <param name="language">As browsers write it, the best one first; empty when nobody has told.</param>
    public string In(string language) => language.StartsWith("ja", StringComparison.Ordinal) ? Japanese : English;
}

/// <summary>Table of allowed words that contain a forbidden word.</summary>
public sealed class WordOKData : DataAbstract<WordOKElement>
{
    public override bool Create(byte[]? bytes) => Create(null, bytes, ReadElement);

    public WordOKElement? Find(string name) => FindInternal(row => row.OKWord == name);
    public bool Contains(string text) => Find(text) is not null;
}

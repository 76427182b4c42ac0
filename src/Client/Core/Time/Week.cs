/// <summary>The day of the week on which something is open; none for every day.</summary>
public enum Week : byte { None, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday }

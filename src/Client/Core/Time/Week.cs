/// <summary>Weekday on which something is open; None stands for every day.</summary>
public enum Week : byte { None, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday }

/// <summary>Weekday on which an event is open; None stands for every day.</summary>
public enum Week : byte { None, Sunday, Monday, Tuesday, Wednesday, Thursday, Friday, Saturday }

namespace Slipline.Game.Garage;

/// <summary>The material slots of every car's body, in this order.</summary>
public enum CarSlot
{
    Paint,
    Accent,
    Trim,
    Metal,
    Glass,
    Print,
    Sticker,
    Display,
    Cabin,
    HeadLamp,
    BrakeLamp,
    ReverseLamp,
    TurnLeft,
    TurnRight,
}

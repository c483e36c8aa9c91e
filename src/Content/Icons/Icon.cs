namespace Slipline.Content.Icons;

/// <summary>Small pictures of one colour. How each is drawn: <see cref="IconShapes"/>.</summary>
public enum Icon
{
    Back, Next, Up, Down, Play, Pause, Check, Cross, Plus, Minus,
    Gear, Home, Replay, Lock, Star, Flag, Trophy, Clock, Info, Warning,
    Car, Paint, Wheel, Wrench, Bolt, Shield, Camera, Road, Drift, Rivals,
    Speaker, Muted, Music, Globe, Picture, Gauge, Gift, Calendar, PitStop, Pointer,
    Coin, Gem, Power, Mouse,
}

/*
 * Numbers the difficulties from 0 to 3 explicitly, so reordering the members does not change their
 * values.
 */
namespace Slipline.Game.Modes;

public enum Difficulty
{
    Easy = 0,
    Medium = 1,
    Hard = 2,
    Expert = 3,
}

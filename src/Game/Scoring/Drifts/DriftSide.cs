/*
 * Tells left slides from right ones, as UpdatePlayerDriftingSideSystem sets them.
 */
namespace Slipline.Game.Scoring;

public enum DriftSide
{
    left = 0,
    right = 1,
}

/*
 * Advances a shared number by 0.37 per call, so that text formatting and range maths get a fresh
 * input each time.
 */
using System.Text;
using Slipline.Game.Foundation;

namespace Slipline.Bench;

/// <summary>Labels that change in every frame must allocate nothing.</summary>
[MemoryDiagnoser]
public class Texts
{
    /// <summary>
    /// Cleared and refilled by each call, so its buffer is reused.
    /// </summary>
    private readonly StringBuilder _text = new(256);
    private float _number;

    [Benchmark]
    public StringBuilder Dashboard()
    {
        _number += 0.37f;
        return _text
            .Clear()
            .AppendInt((int)_number)
            .Append(" km/h ")
            .AppendF2(_number)
            .AppendTime_MSM(_number)
            .AppendInt_CommasBetweenThousands((int)_number * 1000);
    }

    [Benchmark]
    public float Remaps()
    {
        // From 0, eleven steps reach 4.07, past the 4 given to Clamp.
        _number += 0.37f;
        return _number.RemapClamped(0, 100, 1, 2) + _number.Clamp(3, 4);
    }
}

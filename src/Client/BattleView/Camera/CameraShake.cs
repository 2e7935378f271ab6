/*
 * Computes a camera offset that bounces between plus and minus a limit until its time runs out.
 * Start sets the limits and resets the motion, and each call of Next moves it on by one frame. The
 * arithmetic is in whole thousandths, divided by 1000 only on return.
 */
using System.Numerics;
using Valley.Engine;

namespace Valley.Client;

/// <summary>An offset that runs up and down between two limits for a while. Whoever wants to shake asks for it each frame.</summary>
internal sealed class CameraShake
{
    public const int UsualSpeed = 10000;

    private double m_fStartShakeTime;
    private float m_fShakeTime;
    private int m_nShakeDelta, m_nCurOffset, m_nShakeSpeed;
    private bool m_bIsDirChange;

    public void Start(int milliseconds, int delta, int speed)
    {
        m_fStartShakeTime = Clock.Time;
        m_fShakeTime = milliseconds / 1000f;
        (m_nShakeDelta, m_nShakeSpeed) = (delta, speed);
        m_nCurOffset = 0;
        m_bIsDirChange = false;
    }

    /// <summary>
    /// Changes the state, so a second call in the same frame would double the pace.
    /// </summary>
    public Vector3 Next()
    {
        if (Clock.Time - m_fStartShakeTime > m_fShakeTime) return Vector3.Zero;
        // Whole milliseconds only: a frame of 16.7 ms counts as 16, which at speed 10000 makes a
        // step of 160, or 0.16 in the result.
        int step = (int)(Clock.Delta * 1000) * m_nShakeSpeed / 1000;
        m_nCurOffset += m_bIsDirChange ? -step : step;
        // Clamped before turning round: with a limit of 300, 160 becomes 320, is cut to 300, and
        // the next equal step leads back to 140.
        if (Math.Abs(m_nCurOffset) >= m_nShakeDelta)
        {
            m_nCurOffset = m_bIsDirChange ? -m_nShakeDelta : m_nShakeDelta;
            m_bIsDirChange = !m_bIsDirChange;
        }
        return new Vector3(m_nCurOffset / 1000f, -m_nCurOffset / 1000f, 0);
    }
}

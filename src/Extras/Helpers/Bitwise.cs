namespace PlovikStudio.Utilities;

/// <summary>Single bits of a number. An index outside 0 to 31 changes nothing and reads as false.</summary>
public static class Bitwise
{
    public static int SetBitValue(int index, int data) => IsBit(index) ? data | 1 << index : data;

    public static int ResetBitValue(int index, int data) => IsBit(index) ? data & ~(1 << index) : data;

    public static bool GetBitValue(int index, int data) => IsBit(index) && (data & 1 << index) != 0;

    static bool IsBit(int index) => index is >= 0 and < 32;
}

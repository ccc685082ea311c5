namespace Quenvar.Engine;

/// <summary>A flat thing that needs no mesh: its shader makes the shape from the numbers of one instance.</summary>
interface IFlatShape
{
    DrawInstance ToInstance();
}

// One engine and one battle in a process: the tests of a project run one after another, the projects side by side.
[assembly: Xunit.v3.Parallelization(Mode = Xunit.Sdk.ParallelMode.None)]
